/*
 * Lets the user edit the default tax switch and the tax percentage, both held in the settings
 * draft until the save button is pressed.
 */
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { uiText } from '@/lib/localization/ui-text';
import { PercentageField } from './prices/price-fields';
import { useDraftTaxSwitch } from './settings-draft';

export function TaxCard() {
  // A drafted `false` counts as a choice: the hook falls back to the saved setting just for null
  // or undefined.
  const [startsWithTax, switchTax] = useDraftTaxSwitch();
  return (
    <SectionCard>
      <SwitchRow label={uiText('IVA por defecto')} value={startsWithTax} onValueChange={switchTax} />
      <PercentageField field="porcentajeIva" label={uiText('Porcentaje IVA (%):')} />
    </SectionCard>
  );
}
