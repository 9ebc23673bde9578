/*
 * Edits the list of additional concepts as one draft inside a sheet. ConceptsEditor passes each
 * draft row to a ConceptFields block, which reports changes and removal through callbacks and
 * keeps no state of its own. These callbacks build a new array from the held draft, so the rows
 * prop is left untouched until the parent handles onSave.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import type { ConceptRow } from '@/lib/quote/types';

interface ConceptsEditorProps {
  rows: ConceptRow[];
  visible: boolean;
  onClose: () => void;
  /**
   * Gets the whole list as drafted, replacing the old one. Rows left blank are included, since
   * nothing here filters them out.
   */
  onSave: (rows: ConceptRow[]) => void;
}

export function ConceptsEditor({ rows, visible, onClose, onSave }: ConceptsEditorProps) {
  const { t } = useLocalization();
  // Rows carry no id, so the index serves as key, as edit target and as removal target. Removing
  // index 1 of three rows moves the third up to index 1, and it is then named "Partida 2". This
  // works because the fields take their values from the draft. A new row starts with two empty
  // strings, the amount being text like the description.
  return (
    <EditorSheet
      title={t('quote.additionalConcepts')}
      subtitle={uiText('Agrega, revisa o elimina partidas sin salir del Resumen.')}
      closeLabel={uiText('Cerrar editor de conceptos')}
      saveLabel={uiText('Guardar partidas')}
      saveTestID="save-additional-concepts"
      visible={visible}
      onClose={onClose}
      value={rows}
      onSave={onSave}
    >
      {(draft, setDraft) => (
        <>
          {draft.length === 0 ? <Notice text={uiText('Todavía no hay partidas. Pulsa Agregar partida.')} /> : null}
          {draft.map((row, index) => (
            <ConceptFields
              key={index}
              row={row}
              position={index}
              onChange={(changes) =>
                setDraft((held) => held.map((other, place) => (place === index ? { ...other, ...changes } : other)))
              }
              onRemove={() => setDraft((held) => held.filter((_, place) => place !== index))}
            />
          ))}
          <Button
            kind="secondary"
            icon="add"
            label={uiText('Agregar partida')}
            onPress={() => setDraft((held) => [...held, { concepto: '', monto: '' }])}
            testID="add-additional-concept-draft"
          />
        </>
      )}
    </EditorSheet>
  );
}

interface ConceptFieldsProps {
  row: ConceptRow;
  position: number;
  /**
   * Takes only the changed keys; the parent merges them over the row, so the description survives
   * an edit of the amount.
   */
  onChange: (changes: Partial<ConceptRow>) => void;
  onRemove: () => void;
}

function ConceptFields({ row, position, onChange, onRemove }: ConceptFieldsProps) {
  const { t } = useLocalization();
  // Positions count from 0 and the visible names from 1, so position 0 reads "Partida 1".
  const name = `${uiText('Partida ')}${position + 1}`;
  // Puts the row's name before the field's in the spoken label. Otherwise the description fields
  // of all rows would be announced alike.
  const named = (field: string) => `${name}: ${field}`;
  return (
    <View className="gap-2 rounded-2xl border border-border bg-surface p-3">
      <View className="flex-row items-center">
        <AppText look="heading" className="flex-1">
          {name}
        </AppText>
        <IconButton
          icon="delete-outline"
          tone="error"
          label={`${uiText('Eliminar partida ')}${position + 1}`}
          onPress={onRemove}
        />
      </View>
      <TextField
        multiline
        label={t('common.description')}
        aria-label={named(t('common.description'))}
        placeholder={uiText('Describe el trabajo, material o servicio adicional')}
        value={row.concepto}
        onChangeText={(concepto) => onChange({ concepto })}
        testID={`additional-concept-description-${position}`}
      />
      <AmountField
        label={uiText('Importe')}
        aria-label={named(uiText('Importe'))}
        value={row.monto}
        onChangeText={(monto) => onChange({ monto })}
        testID={`additional-concept-amount-${position}`}
      />
    </View>
  );
}
