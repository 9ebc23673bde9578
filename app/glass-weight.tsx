/*
 * Puts the calculator of glass weight on a scrolling page with a translated title; the calculator
 * gets no props.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { GlassWeightCalculator } from '@/components/tools/glass-weight/glass-weight-calculator';
import { ScrollPage } from '@/components/ui/scroll-page';

export default function GlassWeightScreen() {
  const { t } = useLocalization();
  return (
    <ScrollPage title={t('dashboard.glassWeight')}>
      <GlassWeightCalculator />
    </ScrollPage>
  );
}
