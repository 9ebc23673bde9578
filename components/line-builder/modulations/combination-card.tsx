/*
 * Shows one pairing of opening and leaf count as a checkbox card, checked while the line has a
 * variant for it. Presses become edits, functions from the latest line to a new one, which go up
 * through onChange, so nothing is stored here. Unchecking a variant with content asks first. A
 * checked sliding opening also offers its leaf patterns as radio buttons, which change that same
 * variant.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { PressArea } from '@/components/ui/press-area';
import { useAskFirst } from '@/components/ui/use-ask-first';
import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import { isVariantEmpty, setVariantEnabled, updateCustomVariant } from '@/lib/custom-lines/builder/variants';
import { applyCustomSlidingPattern, CUSTOM_SLIDING_PATTERNS } from '@/lib/custom-lines/sliding-patterns';
import type {
  CustomApertureType,
  CustomLeafCount,
  CustomLineDefinitionV2,
  CustomSlidingPattern,
  CustomVariant,
} from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { APERTURE_TITLES, leavesWord } from '../apertures';
import type { ChangeLine } from '../builder-step';
import { lostFrameWarning } from '../lost-frame';
import { CheckMark, useCheckedStyle } from '../check-mark';

interface CombinationCardProps {
  line: CustomLineDefinitionV2;
  apertureType: CustomApertureType;
  /**
   * Its presence alone decides whether the card is checked and whether a press adds or removes.
   */
  leafCount: CustomLeafCount;
  /** Absent while the line isn't built like that. */
  variant: CustomVariant | undefined;
  onChange: ChangeLine;
}

/** An opening with a number of leaves, and whether the line is built like that. */
export function CombinationCard({ line, apertureType, leafCount, variant, onChange }: CombinationCardProps) {
  const styleOf = useCheckedStyle();
  const askFirst = useAskFirst();

  const toggle = () => {
    // The direction is fixed by what the card showed when pressed, while the edit runs on the line
    // as it is when applied. An answer given later in the dialog therefore still removes, and does
    // not flip whatever is there by then.
    const edit: LineEdit = (latest) => setVariantEnabled(latest, apertureType, leafCount, !variant);
    const apply = () => onChange(edit);
    // Adding loses nothing, nor does removing an empty variant, so both go ahead without a
    // question.
    if (!variant || isVariantEmpty(variant)) return apply();
    // To word the warning, the edit is tried on the rendered line and its result thrown away. If
    // that line has frame usages now and would have none afterwards, the message also says that
    // the frame goes. The real change waits for onAgree.
    askFirst({
      title: uiText('Quitar configuración'),
      message: `${uiText('Esta configuración ya contiene roles o perfiles.')}${uiText(lostFrameWarning(line, edit))}${uiText(' ¿Eliminarla?')}`,
      onAgree: apply,
    });
  };

  return (
    <View className="rounded-2xl border" style={styleOf(variant !== undefined)}>
      <PressArea
        role="checkbox"
        aria-checked={variant !== undefined}
        onPress={toggle}
        className="min-h-[68px] flex-row items-center gap-3 px-4 py-3"
      >
        <View className="flex-1">
          <AppText look="heading">{APERTURE_TITLES[apertureType]}</AppText>
          <AppText look="caption" tone="muted">{`${leafCount} ${leavesWord(leafCount)}`}</AppText>
        </View>
        <CheckMark checked={variant !== undefined} />
      </PressArea>
      {variant && apertureType === 'corrediza' ? <SlidingPatterns variant={variant} onChange={onChange} /> : null}
    </View>
  );
}

/** Which leaves slide and which stay. One leaf alone has no choice. */
function SlidingPatterns({ variant, onChange }: { variant: CustomVariant; onChange: ChangeLine }) {
  // Looked up by leaf count. An empty list hides the whole section, heading included.
  const patterns = CUSTOM_SLIDING_PATTERNS[variant.leafCount];
  if (patterns.length === 0) return null;

  const choose = (pattern: CustomSlidingPattern) =>
    onChange((latest) => {
      // The variant is found again by id, so changes made to it since this render are kept.
      const chosen = latest.variants?.find(({ id }) => id === variant.id);
      // If the variant has been removed meanwhile, the line is returned unchanged, so a late press
      // can't bring it back.
      return chosen ? updateCustomVariant(latest, applyCustomSlidingPattern(chosen, pattern)) : latest;
    });

  return (
    <View className="gap-2 border-t border-border px-4 pb-4 pt-3">
      <AppText look="caption" tone="muted" className="font-bold">
        APERTURA DE LAS HOJAS
      </AppText>
      <View role="radiogroup" aria-label="APERTURA DE LAS HOJAS" className="flex-row gap-2">
        {patterns.map((pattern) => (
          <PatternChoice
            key={pattern}
            pattern={pattern}
            chosen={pattern === variant.slidingPattern}
            onPress={() => choose(pattern)}
          />
        ))}
      </View>
    </View>
  );
}

interface PatternChoiceProps {
  pattern: CustomSlidingPattern;
  /**
   * True for at most one button of the group while the patterns are distinct, as the variant holds
   * a single pattern.
   */
  chosen: boolean;
  onPress: () => void;
}

/**
 * Shows the pattern string itself as the label, with a legend beneath: O is a fixed leaf, X a
 * sliding one.
 */
function PatternChoice({ pattern, chosen, onPress }: PatternChoiceProps) {
  const styleOf = useCheckedStyle();
  return (
    <PressArea
      role="radio"
      aria-checked={chosen}
      onPress={onPress}
      className="min-h-16 flex-1 items-center justify-center rounded-xl border px-1 py-2"
      style={styleOf(chosen)}
    >
      <AppText look="title" tone={chosen ? 'primary' : 'foreground'} className="tracking-[3px]">
        {pattern}
      </AppText>
      <AppText look="caption" tone="muted">
        O fija · X corre
      </AppText>
    </PressArea>
  );
}
