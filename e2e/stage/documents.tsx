/*
 * Offers the workshop's and the client's paper for one sample quotation, and a backup. The
 * selector and both paper buttons share the design held in state, so a choice applies to the next
 * paper made. The backup doesn't depend on it and is built from an empty list of quotations.
 */
import { useState } from 'react';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { PdfDesignSelector } from '@/components/documents/pdf-design-selector';
import { Button } from '@/components/ui/button';
import { ScrollPage } from '@/components/ui/scroll-page';
import { buildQuotationsBackupDocument } from '@/lib/documents/backups/quotations-backup';
import { generateClientPdf } from '@/lib/documents/client-quotation';
import { fixtureData, fixturePiece } from '@/lib/documents/document-fixture';
import { DEFAULT_PDF_DESIGN } from '@/lib/documents/themes';
import { generateAndSharePdf } from '@/lib/documents/workshop-quotation';

/**
 * Made once, when the module loads, so both papers show the same two pieces. The second sets its
 * own leaves, width and finish.
 */
const quotation = fixtureData([
  fixturePiece(),
  fixturePiece({ id: '2', hojas: 4, ancho: 320, colorAluminio: 'nogal' }),
]);

/** The papers of a quotation, from the choice of their design to the file. */
export default function DocumentsStage() {
  // Starts with the default design, so a paper can be made without choosing.
  const [design, setDesign] = useState(DEFAULT_PDF_DESIGN);
  return (
    <ScrollPage title="Documentos">
      <PdfDesignSelector value={design} onChange={setDesign} />
      <Button label="Para el taller" onPress={() => generateAndSharePdf(quotation, undefined, design)} />
      <Button label="Para el cliente" onPress={() => generateClientPdf(quotation, undefined, design)} />
      <OperationalBackupButton document={() => buildQuotationsBackupDocument([])} fileLabel="Historial" />
    </ScrollPage>
  );
}
