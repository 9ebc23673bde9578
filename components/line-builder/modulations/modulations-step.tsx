/*
 * Lets the user pick leaf counts and then confirm which opening is built with which count. The
 * count buttons edit the line's supported counts, and crossing those with the supported openings
 * gives the cards below. Each card receives the variant that matches its pair, or undefined when
 * there is none. No state is kept here: edits go up through onChange and come back as a new line.
 */
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { PressArea } from '@/components/ui/press-area';
import { useAskFirst } from '@/components/ui/use-ask-first';
import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import { isVariantEmpty, updateSupportedLeafCounts } from '@/lib/custom-lines/builder/variants';
import { CUSTOM_LEAF_COUNT_OPTIONS } from '@/lib/custom-lines/choices';
import type { CustomLeafCount } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { toggled } from '@/lib/records/toggled';
import { leavesWord } from '../apertures';
import type { BuilderStepProps } from '../builder-step';
import { useCheckedStyle } from '../check-mark';
import { lostFrameWarning } from '../lost-frame';
import { StepHeading } from '../step-heading';
import { CombinationCard } from './combination-card';

/** How many leaves the line is built with, and which openings have how many. */
export function CustomModulationsStep({ line, onChange }: BuilderStepProps) {
  // These fields may be missing from a line. The defaults let such a line render as one with
  // nothing chosen.
  const { supportedApertures = [], supportedLeafCounts = [], variants = [] } = line;
  const askFirst = useAskFirst();
  // Cards are grouped by opening: two openings with counts 2, 3 and 4 give six cards, the first
  // three for the first opening. An empty list on either side gives no combinations, and the
  // dashed box appears instead.
  const combinations = supportedApertures.flatMap((apertureType) =>
    supportedLeafCounts.map((leafCount) => ({ apertureType, leafCount })),
  );

  // Handles both directions of a count button. The question comes up only when variants with
  // content would be lost, and until it is agreed to the line stays as it was.
  const toggleLeafCount = (leafCount: CustomLeafCount) => {
    // The toggle starts from the counts of the latest line, not those of this render, so two quick
    // presses on different counts both take effect.
    const edit: LineEdit = (latest) =>
      updateSupportedLeafCounts(latest, toggled(latest.supportedLeafCounts ?? [], leafCount));
    const apply = () => onChange(edit);
    // Only a count that is taken away has variants.
    const losesWork = variants.some((variant) => variant.leafCount === leafCount && !isVariantEmpty(variant));
    // Adding a count, or removing one whose variants are all empty, is applied at once.
    if (!losesWork) return apply();
    // The edit is also run on the rendered line to see whether the frame would go, without storing
    // the result. Removing count 3 while a variant of count 2 still has frame usages adds no frame
    // warning, provided that the edit leaves those usages alone.
    askFirst({
      title: uiText('Quitar modulación'),
      message: `Se eliminarán las configuraciones de ${leafCount} ${leavesWord(leafCount)}.${lostFrameWarning(line, edit)} ¿Continuar?`,
      button: 'Quitar',
      onAgree: apply,
    });
  };

  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title={uiText('Modulaciones permitidas')}
        text={uiText(
          'Elige las cantidades de hojas y después confirma exactamente qué combinación soporta cada apertura.',
        )}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        className="-mx-4 grow-0"
        contentContainerClassName="gap-2 px-4"
      >
        {CUSTOM_LEAF_COUNT_OPTIONS.map((leafCount) => (
          <LeafCountButton
            key={leafCount}
            leafCount={leafCount}
            selected={supportedLeafCounts.includes(leafCount)}
            onPress={() => toggleLeafCount(leafCount)}
          />
        ))}
      </ScrollView>
      <AppText look="heading" role="heading">
        {uiText('Combinaciones de tu sistema')}
      </AppText>
      {combinations.length === 0 ? (
        <View className="rounded-2xl border border-dashed border-border p-5">
          <AppText tone="muted" className="text-center">
            {uiText('Selecciona al menos una cantidad de hojas para crear las combinaciones.')}
          </AppText>
        </View>
      ) : null}
      {combinations.map(({ apertureType, leafCount }) => (
        <CombinationCard
          key={`${apertureType} ${leafCount}`}
          apertureType={apertureType}
          leafCount={leafCount}
          line={line}
          variant={variants.find((one) => one.apertureType === apertureType && one.leafCount === leafCount)}
          onChange={onChange}
        />
      ))}
    </ScrollView>
  );
}

interface LeafCountButtonProps {
  leafCount: CustomLeafCount;
  /**
   * Comes from the line's supported counts, so it can be true while no combination with this count
   * is checked.
   */
  selected: boolean;
  onPress: () => void;
}

/**
 * Announced as a checkbox, not a radio button, because several counts can be selected together.
 */
function LeafCountButton({ leafCount, selected, onPress }: LeafCountButtonProps) {
  const styleOf = useCheckedStyle();
  return (
    <PressArea
      role="checkbox"
      aria-checked={selected}
      onPress={onPress}
      className="min-h-[72px] w-16 items-center justify-center rounded-2xl border"
      style={styleOf(selected)}
    >
      <AppText look="title" tone={selected ? 'primary' : 'foreground'}>
        {leafCount}
      </AppText>
      <AppText look="caption" tone="muted">
        {leavesWord(leafCount)}
      </AppText>
    </PressArea>
  );
}
