/*
 * Switches the mosquito net of a piece on or off and sets how many nets a unit has. It holds no
 * state: the switch and the stepper both report a new count through `onChange`, and the display
 * follows the `count` that comes back as a prop. Size and cost appear once a net has been
 * calculated.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { Stepper } from '@/components/ui/stepper';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import type { MosquitoNetCalc } from '@/lib/engine/cost-types';
import { uiText } from '@/lib/localization/ui-text';

interface MosquitoNetSectionProps {
  /** Nets of one unit; 0 for none. */
  count: number;
  /** Absent while the piece is not calculated. */
  net: MosquitoNetCalc | null;
  /** For all units. */
  cost: number;
  /**
   * Receives the resulting count, not the step that led to it.
   */
  onChange: (count: number) => void;
}

export function MosquitoNetSection({ count, net, cost, onChange }: MosquitoNetSectionProps) {
  const { t } = useLocalization();
  const { measure, money } = useFormats();
  // Switching on asks for 1 net and switching off for 0, so an earlier higher count is not
  // restored. The stepper stops at 1, which leaves the switch as the one way to 0. The sides are
  // in centimetres, hence the division by 10,000: 100 × 150 gives 1.50 m². That area does not
  // include `count`.
  return (
    <SectionCard>
      <SwitchRow label={uiText('Mosquitero')} value={count > 0} onValueChange={(on) => onChange(on ? 1 : 0)} />
      {count > 0 && net ? (
        <>
          <View className="flex-row items-center gap-3">
            <AppText className="flex-1">{`${t('document.quantity')}:`}</AppText>
            <Stepper
              value={count}
              spokenValue={`${count} × ${uiText('Mosquitero')}`}
              canDecrease={count > 1}
              onStep={(step) => onChange(count + step)}
            />
          </View>
          <AppText tone="muted">
            {`${measure(net.ancho)} × ${measure(net.alto)} = ${((net.ancho * net.alto) / 10_000).toFixed(2)} m²`}
          </AppText>
          <AppText look="heading" tone="primary">
            {money(cost)}
          </AppText>
        </>
      ) : null}
    </SectionCard>
  );
}
