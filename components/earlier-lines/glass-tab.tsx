/*
 * Shows the height and base deductions of the fixed and the sliding pane for the active
 * modulations of a line. A typed number goes up as a partial change, is merged into the latest
 * state of its modulation by editModulation, and reaches the line through updateLine. The tab
 * keeps no state, so what it draws is what the line holds.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { HeadedGroup } from '@/components/ui/headed-group';
import { SectionCard } from '@/components/ui/section-card';
import { activeModulations, editModulation } from '@/lib/custom-lines/v1/edits';
import type { CustomGlassDiscountV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';
import { NumberRow } from './number-row';

/** How much smaller than its leaf a pane is cut. */
export function GlassTab({ line, updateLine }: EditorTabProps) {
  // Edits name their modulation by leaf count and not by its place on screen, because the list
  // drawn here is derived from the line's own and places in the two need not match.
  return (
    <>
      <HeadedGroup
        title={uiText('Descuentos de Vidrio')}
        description={uiText(
          'Descuento en cm que se resta a la altura y base de la hoja para obtener la medida del vidrio. Configura por modulación y tipo de hoja (fija/corrediza).',
        )}
      />
      {activeModulations(line).map(({ hojas, vidrioFija, vidrioCorrediza }) => {
        // One text both heads the card and names the group for a screen reader, so they can't
        // drift apart.
        const title = `${hojas}${uiText(' Hojas')}`;
        return (
          <View key={hojas} role="group" aria-label={title}>
            <SectionCard title={title}>
              <Discounts
                label={uiText('Hoja Fija:')}
                discounts={vidrioFija}
                onChange={(changes) =>
                  updateLine(
                    editModulation(hojas, (latest) => ({
                      ...latest,
                      vidrioFija: { ...latest.vidrioFija, ...changes },
                    })),
                  )
                }
              />
              <Discounts
                label={uiText('Hoja Corrediza:')}
                discounts={vidrioCorrediza}
                onChange={(changes) =>
                  updateLine(
                    editModulation(hojas, (latest) => ({
                      ...latest,
                      vidrioCorrediza: { ...latest.vidrioCorrediza, ...changes },
                    })),
                  )
                }
              />
            </SectionCard>
          </View>
        );
      })}
    </>
  );
}

interface DiscountsProps {
  label: string;
  discounts: CustomGlassDiscountV1;
  /**
   * Carries just the field that was typed in. Spreading { descuentoAltura: 1.5 } over {
   * descuentoAltura: 1, descuentoBase: 2 } gives 1.5 and 2, so the other deduction survives.
   */
  onChange: (changes: Partial<CustomGlassDiscountV1>) => void;
}

/**
 * Doesn't know which leaf it edits: the caller's onChange picks vidrioFija or vidrioCorrediza.
 * NumberRow turns an emptied input into 0, so clearing one means that nothing is deducted.
 */
function Discounts({ label, discounts, onChange }: DiscountsProps) {
  return (
    <View role="group" aria-label={label} className="gap-1.5">
      <AppText look="label">{label}</AppText>
      <View className="flex-row gap-3">
        <NumberRow
          className="flex-1"
          width="w-20"
          label={uiText('Alt -')}
          value={discounts.descuentoAltura}
          onChange={(descuentoAltura) => onChange({ descuentoAltura })}
        />
        <NumberRow
          className="flex-1"
          width="w-20"
          label={uiText('Base -')}
          value={discounts.descuentoBase}
          onChange={(descuentoBase) => onChange({ descuentoBase })}
        />
      </View>
    </View>
  );
}
