/*
 * Shows the client's notes as a preview that opens a sheet for writing them. The sheet starts from
 * `notes` and hands a draft to the text field; typing changes that draft, and the quotation hears
 * of it through `onChange` when the sheet saves. The preview therefore keeps showing the stored
 * text while the user is still writing.
 */
import { memo, useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { CommercialTerms } from '@/lib/quote/types';
import { EditorLauncher } from './editor-launcher';

interface NotesSectionProps {
  notes: string;
  /**
   * Gets an object with the one changed key and not the whole set of terms, so the receiver has to
   * merge it into the others.
   */
  onChange: (changes: Pick<CommercialTerms, 'clientNotes'>) => void;
}

/** What the client reads under the quotation. */
export const NotesSection = memo(function NotesSection({ notes, onChange }: NotesSectionProps) {
  const { t } = useLocalization();
  // Only decides whether the sheet is visible. The text being written is not held here but comes
  // from the sheet as `draft`.
  const [editing, setEditing] = useState(false);
  return (
    <SectionCard title={t('common.notes')}>
      <EditorLauncher
        label={uiText('Editar notas para el cliente')}
        text={notes}
        placeholder={uiText('Ej: Incluye instalación básica. Garantía 5 años...')}
        detail={uiText('Toca para escribir en una ventana que permanece sobre el teclado.')}
        lines={4}
        onPress={() => setEditing(true)}
        testID="open-client-notes-editor"
      />
      <EditorSheet
        title={t('document.notesForCustomer')}
        subtitle={uiText('Se incluirán en la cotización y el PDF.')}
        closeLabel={uiText('Cerrar editor de notas')}
        saveLabel={uiText('Guardar notas')}
        saveTestID="save-client-notes"
        visible={editing}
        onClose={() => setEditing(false)}
        value={notes}
        onSave={(clientNotes) => onChange({ clientNotes })}
      >
        {(draft, setDraft) => (
          <TextField
            autoFocus
            multiline
            label={t('common.notes')}
            placeholder={uiText('Vigencia, tiempos estimados o condiciones especiales…')}
            value={draft}
            onChangeText={setDraft}
            testID="client-notes-floating-input"
          />
        )}
      </EditorSheet>
    </SectionCard>
  );
});
