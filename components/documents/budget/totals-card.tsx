/*
 * Shows the subtotal, a switch for the tax and the total of a budget. Nothing is calculated here:
 * the figures arrive finished, and the switch only reports its new state, so the total changes
 * when the parent passes new figures.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { CostLine } from '@/components/ui/cost-line';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import type { BudgetFigures } from '@/lib/documents/budget/budget';
import { uiText } from '@/lib/localization/ui-text';

interface TotalsCardProps {
  /**
   * Has to be worked out with the same tax state as taxActive, or the switch and the total would
   * contradict each other.
   */
  figures: BudgetFigures;
  taxActive: boolean;
  onTaxChange: (active: boolean) => void;
}

/**
 * The percentage stays in the switch's label in both states, while the tax amount in brackets
 * appears only when the tax is on.
 */
export function TotalsCard({ figures, taxActive, onTaxChange }: TotalsCardProps) {
  useTextsFollowLanguage();
  const { money } = useFormats();
  const { subtotal, taxPercent, taxAmount, total } = figures;
  return (
    <SectionCard>
      <CostLine label={uiText('Subtotal')} amount={money(subtotal)} />
      <SwitchRow
        label={`${uiText('IVA')} ${taxPercent}% ${taxActive ? `(${money(taxAmount)})` : ''}`}
        value={taxActive}
        onValueChange={onTaxChange}
      />
      <View className="flex-row flex-wrap items-center justify-between gap-x-3 rounded-xl bg-primary px-4 py-3">
        <AppText look="label" tone="onFill">
          {uiText('TOTAL')}
        </AppText>
        <AppText look="title" tone="onFill" testID="budget-total">
          {money(total)}
        </AppText>
      </View>
    </SectionCard>
  );
}
