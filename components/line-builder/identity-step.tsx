/*
 * Edits the name and the series of the line, above a notice that the draft cannot be quoted yet.
 * Both fields show what the line holds and send each change of text up as an edit. Nothing is
 * trimmed or checked here, so an empty name reaches the line as well.
 */
import { ScrollView } from 'react-native';
import { TextField } from '@/components/ui/field';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import type { BuilderStepProps } from './builder-step';
import { StepHeading } from './step-heading';

/** The names by which the workshop knows the line. */
export function CustomIdentityStep({ line, onChange }: BuilderStepProps) {
  // Each edit copies the latest line and replaces one property, so typing a series cannot undo a
  // name entered just before. Capitalization is a hint to the keyboard: the series may still
  // contain small letters.
  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title={uiText('Identifica tu sistema')}
        text={uiText('Escribe los nombres que utilizas en tu taller. No se copiará ninguna línea existente.')}
      />
      <TextField
        label={uiText('Nombre de la línea')}
        placeholder={uiText('Ej. Línea residencial propia')}
        value={line.name}
        onChangeText={(name) => onChange((latest) => ({ ...latest, name }))}
        autoCapitalize="sentences"
        returnKeyType="next"
      />
      <TextField
        label="Serie o identificador"
        placeholder="Ej. RP-45"
        value={line.series}
        onChangeText={(series) => onChange((latest) => ({ ...latest, series }))}
        autoCapitalize="characters"
        returnKeyType="done"
      />
      <Notice
        tone="warning"
        title={uiText('Borrador no cotizable')}
        text={uiText(
          'Podrás guardar y reabrir esta configuración, pero no aparecerá en cotizaciones hasta que el motor V2 sea autorizado.',
        )}
      />
    </ScrollView>
  );
}
