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

/** Back within the step, on to the material of the panes, and out of it. On narrow screens the last has its own row. */
export const GridFooter = ({ step, onBack, withSections = step.hasBars }: GridFooterProps) => (
  <View className="flex-row flex-wrap gap-2">
    <Button kind="secondary" icon="arrow-back" label="Regresar" onPress={onBack} className="grow" />
    {withSections ? <SectionsButton onPress={step.chooseMaterials} /> : null}
    <View className="grow">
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
