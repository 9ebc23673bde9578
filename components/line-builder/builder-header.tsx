/*
 * Shows the name of the line, its current step, whether it is ready for quotes, and a bar for the
 * progress. All of it is derived from the line at each render, so there is no second copy of the
 * step that could fall behind. Leaving is handed to onClose.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';
import { currentBuilderStep } from '@/lib/custom-lines/builder/step-moves';
import { CUSTOM_BUILDER_STEPS } from '@/lib/custom-lines/choices';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import type { CustomBuilderStep, CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { CatalogKey } from '@/lib/localization/catalogs/es';
import { uiText } from '@/lib/localization/ui-text';

/**
 * Holds catalogue keys and not texts, so that t can translate them while rendering. A step added
 * to the type doesn't compile until it has a title here.
 */
const STEP_TITLES: Record<CustomBuilderStep, CatalogKey> = {
  identity: 'custom.identity',
  apertures: 'custom.apertures',
  modulations: 'custom.modulations',
  profiles: 'custom.profilesStep',
  hardware: 'custom.hardware',
  configuration: 'custom.physicalConfiguration',
  review: 'custom.review',
};

interface BuilderHeaderProps {
  line: CustomLineDefinitionV2;
  onClose: () => void;
}

/** Which line is being built, how far it is, and the way out. */
export function BuilderHeader({ line, onClose }: BuilderHeaderProps) {
  const { t } = useLocalization();
  const { success, warning } = useColors();
  // The position counts from 0, so the text and the bar both add 1. With a total of 7, position 2
  // reads as step 3 and fills 3 / 7, about 43 %; position 6 fills the whole bar.
  const { step, position } = currentBuilderStep(line);
  const total = CUSTOM_BUILDER_STEPS.length;
  // The badge follows this check alone and not the position, so progress and readiness are shown
  // independently.
  const isReady = isCustomLineQuoteReady(line);
  return (
    <View className="bg-surface">
      <View className="flex-row items-center gap-1 py-1 pl-1 pr-4">
        <IconButton icon="close" label={uiText('Salir del constructor')} onPress={onClose} />
        <View className="flex-1">
          <AppText look="heading" role="heading" numberOfLines={1}>
            {line.name || t('custom.newLine')}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${t('custom.stepProgress', { current: position + 1, total })} · ${t(STEP_TITLES[step])}`}
          </AppText>
        </View>
        <Badge label={t(isReady ? 'custom.readyShort' : 'custom.draft')} color={isReady ? success : warning} />
      </View>
      <View className="h-1 bg-border">
        <View className="h-1 bg-primary" style={{ width: `${((position + 1) / total) * 100}%` }} />
      </View>
    </View>
  );
}
