import { View } from 'react-native';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { uiText } from '@/lib/localization/ui-text';
import { standardConditions } from '@/lib/settings/standard-conditions';
import { useDraftConditions } from '../settings-draft';

export function ConditionsSection() {
  const [conditions, change] = useDraftConditions();
  return (
    <>
      <TextField
        label={uiText('Este texto aparece en los PDF de cotización y contrato. Puedes editarlo libremente.')}
        aria-label={uiText('Condiciones de Cotización (PDF)')}
        placeholder={uiText('Escribe tus términos y condiciones...')}
        // The client signs what the paper says.
        hint={conditions ? undefined : uiText('Sin texto, los PDF llevan las condiciones originales.')}
        multiline
        // Room for six lines. Android takes a number of lines for the most that it shows, and cuts longer terms off.
        style={{ minHeight: 168 }}
        value={conditions}
        onChangeText={change}
      />
      <View className="items-end">
        <Button
          kind="secondary"
          label={uiText('Restaurar texto original')}
          onPress={() => change(standardConditions())}
        />
      </View>
    </>
  );
}
