/*
 * Edits a budget of free concepts and turns it into a saved entry, a PDF or something to share.
 * The budget hook owns the data and the derived figures; the cards show parts of them and report
 * changes back through its callbacks. Two gates come from the figures: one named concept opens
 * saving, and one complete concept opens the totals, the PDFs and sharing.
 */
import { BrandCard } from '@/components/documents/budget/brand-card';
import { ClientCard } from '@/components/documents/budget/client-card';
import { ConceptCard } from '@/components/documents/budget/concept-card';
import { TotalsCard } from '@/components/documents/budget/totals-card';
import { useBudget } from '@/components/documents/budget/use-budget';
import { DepositCard } from '@/components/documents/contract/deposit-card';
import { PhotosCard } from '@/components/documents/contract/photos-card';
import { PdfDesignSelector } from '@/components/documents/pdf-design-selector';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Blocker } from '@/components/ui/blocker';
import { Button } from '@/components/ui/button';
import { missingLine } from '@/components/ui/missing-line';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { uiText } from '@/lib/localization/ui-text';

export default function CustomQuoteScreen() {
  useTextsFollowLanguage();
  const { budget, figures, ...screen } = useBudget();
  const { concepts, contract } = budget;
  const unnamed = figures.namedConcepts.length === 0;
  // One complete concept is enough. With two concepts, one complete and one still blank, the
  // length is 1 and the documents can be made although the other is unfinished.
  const incomplete = figures.completeConcepts.length === 0;
  // Each pair is a requirement and whether it is met. With a concept named but none complete, the
  // flags are true and false, so only the price is outstanding. The line stands above the save
  // button while nothing has a name, and above the PDF buttons afterwards, never in both places.
  const missing = missingLine([
    [uiText('Descripción del concepto'), !unnamed],
    [uiText('Precio unitario'), !incomplete],
  ]);
  // A concept can be removed only while there is more than one: with two, both get the handler,
  // with one it gets undefined, so the cards cannot empty the list. The key is the concept's id
  // and not its position, so removing the first of three renumbers the others without mixing up
  // their fields.
  return (
    <ScrollPage title={uiText('Presupuesto Personalizado')} onBack={screen.askToLeave}>
      <Notice icon="edit-note" text={uiText('Cotiza conceptos libres: mano de obra, materiales, instalación, etc.')} />
      <ClientCard client={budget.client} onChange={(client) => screen.change({ client })} />
      <AppText look="title" role="heading">
        {uiText('Conceptos')}
      </AppText>
      {concepts.map((concept, index) => (
        <ConceptCard
          key={concept.id}
          concept={concept}
          position={index + 1}
          onChange={(changes) => screen.updateItem(concept.id, changes)}
          onRemove={concepts.length > 1 ? () => screen.removeItem(concept.id) : undefined}
        />
      ))}
      <Button kind="secondary" icon="add" label={uiText('Agregar')} onPress={screen.addItem} />
      <BrandCard brandName={budget.brandName} brandSubtitle={budget.brandSubtitle} onChange={screen.change} />
      {incomplete ? null : (
        <TotalsCard
          figures={figures}
          taxActive={budget.ivaActivo}
          onTaxChange={(ivaActivo) => screen.change({ ivaActivo })}
        />
      )}
      <DepositCard contract={contract} onChange={screen.setContract} />
      <PhotosCard contract={contract} onChange={screen.setContract} />
      <PdfDesignSelector value={screen.pdfDesign} onChange={screen.setPdfDesign} />
      {unnamed ? <Blocker text={missing} /> : null}
      <Button
        kind="success"
        icon="save"
        label={uiText('Guardar en Historial')}
        disabled={unnamed}
        onPress={screen.handleSaveBudget}
      />
      {/* What has a name can be saved before it has a price. */}
      {unnamed ? null : <Blocker text={missing} />}
      <Button
        fill="#2D2D2D"
        icon="description"
        label={uiText('PDF Cotización')}
        disabled={incomplete}
        onPress={() => screen.handleGeneratePdf('quotation')}
      />
      <Button
        fill="#1565C0"
        icon="assignment"
        label={uiText('PDF Contrato (con firmas)')}
        disabled={incomplete}
        onPress={() => screen.handleGeneratePdf('contract')}
      />
      <Button icon="share" label={uiText('Compartir')} disabled={incomplete} onPress={screen.handleShare} />
    </ScrollPage>
  );
}
