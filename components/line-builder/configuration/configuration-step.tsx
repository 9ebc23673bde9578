/*
 * Sets up the physical make-up of a line in three parts: test measures, the shared frame, and one
 * variant at a time, picked by chips. The chosen variant, the measures and the grouped profiles
 * are worked out here and handed down, and all changes leave through the one onChange. The test
 * measures stand outside the scrolling area and so stay in view.
 */
import { useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { ChipRow } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useColors } from '@/components/ui/use-colors';
import { DEFAULT_CUSTOM_TEST_MEASURES } from '@/lib/custom-lines/builder/draft';
import { profilesByGroup } from '@/lib/custom-lines/builder/profile-groups';
import { uiText } from '@/lib/localization/ui-text';
import type { BuilderStepProps } from '../builder-step';
import { StepHeading } from '../step-heading';
import { CommonFrame } from './common-frame';
import { TestMeasures } from './test-measures';
import { VariantConfiguration } from './variant-configuration';
import { variantLabel } from './variant-label';

/** What each configuration of the line is made of: cuts, grids, hardware and panels, with their formulas. */
export function CustomConfigurationStep({ line, onChange }: BuilderStepProps) {
  const { primary } = useColors();
  // Null until a chip is pressed. Only the id is kept, so the variant itself comes from the
  // current line and shows its latest edits.
  const [chosenId, setChosenId] = useState<string | null>(null);
  const { variants = [] } = line;
  // The first variant stands in before any choice and when the chosen one has left the line. It is
  // undefined only if there are no variants; then the hint is drawn and no frame cut can be added.
  // The id is also the key of VariantConfiguration, so switching variants starts that part with
  // fresh state.
  const variant = variants.find(({ id }) => id === chosenId) ?? variants[0];

  // Both stay the same records while cuts are edited, and so the other cards stay undrawn.
  const { baseCm, heightCm } = line.builder?.testMeasures ?? DEFAULT_CUSTOM_TEST_MEASURES;
  // Depends on the two numbers and not on the testMeasures object: a new object that still says
  // 100 × 120 gives the same record, while 100 × 130 gives a new one.
  const measures = useMemo(() => ({ base: baseCm, height: heightCm }), [baseCm, heightCm]);
  // Grouped again only when the profiles array is another one, so an edit that leaves it alone
  // keeps the groups.
  const profiles = useMemo(() => profilesByGroup(line.profiles), [line.profiles]);

  // Serves as the visible label of the field and as the label of the chip row.
  const variantsLabel = uiText('Modulación a configurar');
  return (
    <View className="flex-1">
      <TestMeasures baseCm={baseCm} heightCm={heightCm} onChange={onChange} />
      <ScrollView contentContainerClassName="gap-8 p-4" {...keyboardScrolling}>
        <StepHeading
          title={uiText('Configuración física')}
          text={uiText('Usa la misma dinámica para todos los perfiles: perfil, orientación, cantidad y operaciones.')}
        />
        <CommonFrame
          line={line}
          variantId={variant?.id}
          profiles={profiles.frame}
          measures={measures}
          onChange={onChange}
        />
        <Field label={variantsLabel}>
          <ChipRow
            label={variantsLabel}
            options={variants.map((one) => ({ value: one.id, label: variantLabel(one) }))}
            value={variant?.id}
            onChange={setChosenId}
            ink={primary}
          />
        </Field>
        {variant ? (
          <VariantConfiguration
            key={variant.id}
            variant={variant}
            line={line}
            profiles={profiles}
            measures={measures}
            onChange={onChange}
          />
        ) : (
          <View className="rounded-2xl border border-dashed border-border p-5">
            <AppText tone="muted" className="text-center">
              {uiText('Activa una combinación en Modulaciones para configurar sus cortes.')}
            </AppText>
          </View>
        )}
      </ScrollView>
    </View>
  );
}
