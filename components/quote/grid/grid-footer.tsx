import { Text, View } from 'react-native';
import { Button } from '@/components/ui/button';
import { ContinueButton } from '@/components/ui/continue-button';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { PLANK_COLORS } from './drawn-plank-colors';
import type { GridStep } from './use-grid-step';

interface GridFooterProps {
  step: GridStep;
  onBack: () => void;
  /** Where the panes are chosen already there is no way to them. */
  withSections?: boolean;
}

/**
 * Back within the step, on to the material of the panes, and out of it. On a phone the last has its own row before there
 * are bars: one that came with them would push a counter under the footer, and the next press on it would be another's.
 */
export const GridFooter = ({ step, onBack, withSections = true }: GridFooterProps) => (
  <View className="flex-row flex-wrap gap-2">
    <Button kind="secondary" icon="arrow-back" label="Regresar" onPress={onBack} className="grow" />
    {withSections && step.hasBars ? <SectionsButton onPress={step.chooseMaterials} /> : null}
    <View className={withSections ? 'grow basis-full sm:basis-auto' : 'grow'}>
      <ContinueButton onPress={step.handleContinue} />
    </View>
  </View>
);

const SectionsButton = ({ onPress }: { onPress: () => void }) => (
  <PressArea
    aria-label="Secciones"
    onPress={onPress}
    className="min-h-12 grow flex-row items-center justify-center gap-2 rounded-xl px-4 py-2"
    style={{ backgroundColor: PLANK_COLORS.fill }}
  >
    <Icon name="carpenter" size={20} color={PLANK_COLORS.text} />
    <Text className="text-base font-bold" style={{ color: PLANK_COLORS.text }}>
      Secciones
    </Text>
  </PressArea>
);
