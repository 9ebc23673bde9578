/*
 * Draws one card for each aperture option and adds or removes the aperture when its card is
 * pressed. The press becomes an edit of the latest line, which goes to onChange at once, or only
 * after a question when configured variants would be lost with it. Whether a card is ticked is
 * read from the line, so the step holds no selection of its own.
 */
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { PressArea } from '@/components/ui/press-area';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useColors } from '@/components/ui/use-colors';
import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import { isVariantEmpty, updateSupportedApertures } from '@/lib/custom-lines/builder/variants';
import { CUSTOM_APERTURE_OPTIONS } from '@/lib/custom-lines/choices';
import type { CustomApertureType } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { toggled } from '@/lib/records/toggled';
import { APERTURE_TITLES } from './apertures';
import type { BuilderStepProps } from './builder-step';
import { CheckMark, useCheckedStyle } from './check-mark';
import { lostFrameWarning } from './lost-frame';
import { StepHeading } from './step-heading';

/** How the line's windows and doors open. */
export function CustomAperturesStep({ line, onChange }: BuilderStepProps) {
  // A line without these lists counts as having none: no card is ticked and no question is asked.
  const { supportedApertures = [], variants = [] } = line;
  const askFirst = useAskFirst();

  const toggle = (aperture: CustomApertureType) => {
    // The list is toggled inside the edit, from the line that the edit receives. Two quick presses
    // before a redraw then both count; worked out from the drawn line, the second would undo the
    // first.
    const edit: LineEdit = (latest) =>
      updateSupportedApertures(latest, toggled(latest.supportedApertures ?? [], aperture));
    const apply = () => onChange(edit);
    // Only a type that is taken away has variants.
    const losesWork = variants.some((variant) => variant.apertureType === aperture && !isVariantEmpty(variant));
    // Pressing a ticked 'fija' whose variants are all empty removes it straight away. A single
    // variant of it with content is enough to ask first, and then the line changes only if the
    // user agrees.
    if (!losesWork) return apply();
    askFirst({
      title: uiText('Quitar apertura'),
      message: `Al quitar ${APERTURE_TITLES[aperture]} se eliminarán sus configuraciones.${lostFrameWarning(line, edit)} ¿Continuar?`,
      button: 'Quitar',
      onAgree: apply,
    });
  };

  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title={uiText('¿Qué aperturas soporta?')}
        text={uiText('Selecciona una o varias. Plegadiza conserva una identidad propia y no reutiliza otra lógica.')}
      />
      <View className="flex-row flex-wrap gap-3">
        {CUSTOM_APERTURE_OPTIONS.map((aperture) => (
          <ApertureCard
            key={aperture}
            aperture={aperture}
            selected={supportedApertures.includes(aperture)}
            onPress={() => toggle(aperture)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Keyed by the aperture type, so a new type doesn't compile until it has an icon and a description
 * here.
 */
const LOOKS: Record<CustomApertureType, { icon: IconName; readonly description: string }> = {
  fija: {
    icon: 'crop-square',
    // A getter, so uiText runs at each read. As a plain value, the text would be fixed when the
    // module loads, whatever language is chosen later.
    get description() {
      return uiText('Sin movimiento');
    },
  },
  corrediza: {
    icon: 'swap-horiz',
    get description() {
      return uiText('Desplazamiento lateral');
    },
  },
  abatible: {
    icon: 'door-front',
    get description() {
      return uiText('Apertura con bisagras');
    },
  },
  proyectable: {
    icon: 'open-in-new',
    get description() {
      return uiText('Apertura hacia exterior');
    },
  },
  oscilobatiente: {
    icon: 'sync-alt',
    get description() {
      return uiText('Dos modos de apertura');
    },
  },
  plegadiza: {
    icon: 'view-week',
    get description() {
      return uiText('Hojas articuladas');
    },
  },
};

interface ApertureCardProps {
  aperture: CustomApertureType;
  selected: boolean;
  onPress: () => void;
}

function ApertureCard({ aperture, selected, onPress }: ApertureCardProps) {
  const colors = useColors();
  const styleOf = useCheckedStyle();
  // Taking description out of the record calls its getter, so the text is looked up anew whenever
  // the card is drawn.
  const { icon, description } = LOOKS[aperture];
  return (
    <PressArea
      role="checkbox"
      aria-checked={selected}
      onPress={onPress}
      className="grow basis-[46%] gap-3 rounded-2xl border p-4"
      style={styleOf(selected)}
    >
      <View className="flex-row justify-between">
        <Icon name={icon} size={28} color={selected ? colors.primary : colors.muted} />
        <CheckMark checked={selected} />
      </View>
      <View className="gap-0.5">
        <AppText look="heading">{APERTURE_TITLES[aperture]}</AppText>
        <AppText look="caption" tone="muted">
          {description}
        </AppText>
      </View>
    </PressArea>
  );
}
