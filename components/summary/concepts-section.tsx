/*
 * Sums up the additional concepts in a card: a count, a preview of the first rows and a subtotal.
 * Pressing the preview opens ConceptsEditor, whose saved rows go to the parent as a conceptRows
 * change. The subtotal comes ready from the parent and is not added up from the rows here.
 */
import { memo, useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { Badge } from '@/components/ui/badge';
import { CostLine } from '@/components/ui/cost-line';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { CommercialTerms, ConceptRow } from '@/lib/quote/types';
import { ConceptsEditor } from './concepts-editor';
import { EditorLauncher } from './editor-launcher';

interface ConceptsSectionProps {
  /** Also those that say nothing yet and cost nothing. */
  rows: ConceptRow[];
  /** Of those that count. */
  subtotal: number;
  /**
   * Limited to conceptRows, so this section can't change other commercial terms.
   */
  onChange: (changes: Pick<CommercialTerms, 'conceptRows'>) => void;
}

/** Work and materials beside the pieces. */
export const ConceptsSection = memo(function ConceptsSection({ rows, subtotal, onChange }: ConceptsSectionProps) {
  const { t } = useLocalization();
  const { money } = useFormats();
  const { primary, muted } = useColors();
  const [editing, setEditing] = useState(false);
  const firstRows = rows.slice(0, 2).map(({ concepto }) => concepto || uiText('Partida sin descripción'));
  return (
    <SectionCard
      title={t('quote.additionalConcepts')}
      aside={
        <Badge
          label={`${rows.length}${rows.length === 1 ? uiText(' partida') : uiText(' partidas')}`}
          color={rows.length > 0 ? primary : muted}
        />
      }
    >
      <EditorLauncher
        label={uiText('Editar conceptos adicionales')}
        text={firstRows.join(' · ')}
        placeholder={uiText('Agregar trabajos, materiales o servicios adicionales')}
        detail={uiText('Toca para editar las partidas sin que el teclado oculte los campos.')}
        lines={3}
        onPress={() => setEditing(true)}
        testID="open-additional-concepts-editor"
      />
      {rows.length > 0 ? <CostLine strong label={uiText('Subtotal conceptos: ')} amount={money(subtotal)} /> : null}
      <ConceptsEditor
        rows={rows}
        visible={editing}
        onClose={() => setEditing(false)}
        onSave={(conceptRows) => onChange({ conceptRows })}
      />
    </SectionCard>
  );
});
