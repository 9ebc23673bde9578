/*
 * Shows the workshop's own lines as cards on the line step, with a notice for one that was just
 * finished. It holds no state: order and texts come from the caller, and taps go back through the
 * two callbacks.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import { ChoiceCard } from '../choice-card';
import type { CustomLineChoice } from './custom-line-choices';

interface CustomLinesSectionProps {
  /**
   * Shown in the order given. When empty, a dashed card that invites to create a line takes their
   * place.
   */
  lines: CustomLineChoice[];
  /** The line that was just finished; either is empty when there is none. */
  readyLineId: string;
  /**
   * The name alone decides whether the notice appears, while the id alone decides which card is
   * accented. A name with an id that isn't in the list gives the notice and no accent.
   */
  readyLineName: string;
  onChoose: (id: string) => void;
  /**
   * Serves both the button in the heading and the card for creating a first line.
   */
  onManage: () => void;
}

export function CustomLinesSection({ lines, readyLineId, readyLineName, onChoose, onManage }: CustomLinesSectionProps) {
  const colors = useColors();
  return (
    <View className="gap-3">
      <View className="mt-2 flex-row items-center gap-3">
        <View className="flex-1">
          <AppText look="caption" tone="muted" className="font-bold">
            {uiText('CONFIGURACIÓN PROPIA')}
          </AppText>
          <AppText look="heading" role="heading">
            {uiText('Líneas Personalizadas')}
          </AppText>
        </View>
        <Button kind="secondary" icon="settings" label="Administrar" onPress={onManage} />
      </View>
      {readyLineName ? (
        <Notice
          tone="success"
          icon="verified"
          title={`${readyLineName}${uiText(' ya está lista para cotizar')}`}
          text={uiText('Aparece primero en Líneas Personalizadas. Tócala para comenzar la cotización.')}
        />
      ) : null}
      {lines.map((line) => (
        <ChoiceCard
          key={line.id}
          title={line.name}
          description={line.description}
          icon="tune"
          color={line.id === readyLineId ? colors.success : colors.primary}
          accented={line.id === readyLineId}
          onPress={() => onChoose(line.id)}
        />
      ))}
      {lines.length === 0 ? (
        <ChoiceCard
          title={uiText('Crear una línea propia')}
          description={uiText('Configura perfiles, fórmulas, herrajes, modulaciones y vidrio.')}
          icon="add"
          color={colors.primary}
          dashed
          onPress={onManage}
        />
      ) : null}
    </View>
  );
}
