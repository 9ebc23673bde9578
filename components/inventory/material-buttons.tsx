/*
 * Draws two buttons side by side, one for entering a material by hand and one for linking custom
 * profiles. Both report to the same callback, which is told the dialog to open. The second button
 * also carries the state of the links, worked out from the pending count and the load result.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { useWorkInks } from '@/components/ui/work-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { CustomProfiles } from './use-custom-profiles';

interface MaterialButtonsProps {
  customProfiles: CustomProfiles;
  onPress: (dialog: 'material' | 'links') => void;
}

/** The two ways to a material that the catalog lacks. */
export function MaterialButtons({ customProfiles, onPress }: MaterialButtonsProps) {
  const inks = useWorkInks();
  const { pendingCount, loadFailed } = customProfiles;
  // The failure is tested first: with a count of 0 the button would otherwise claim that
  // everything is linked. After a good load, 3 gives "3 pendientes" and 0 gives the all-linked
  // text.
  const detail = loadFailed
    ? uiText('No se pudieron cargar')
    : pendingCount > 0
      ? `${pendingCount} pendientes`
      : uiText('Todos vinculados');
  // A failed load is marked like open work, so it never gets the colour of finished links.
  const pending = loadFailed || pendingCount > 0;
  return (
    <View className="flex-row gap-3">
      <TallButton
        icon="add-box"
        color={inks.accent}
        label={uiText('Nuevo material')}
        onPress={() => onPress('material')}
      />
      <TallButton
        icon="link"
        color={pending ? inks.accent : inks.done}
        label={uiText('Vínculos custom')}
        detail={detail}
        accented={pending}
        onPress={() => onPress('links')}
      />
    </View>
  );
}

interface TallButtonProps {
  icon: IconName;
  color: string;
  label: string;
  /**
   * Left out, or empty, the button has a single line, as the one for a new material does.
   */
  detail?: string;
  /**
   * Extends the colour from the icon to the border and the detail. Without it the icon still takes
   * the colour, while the border stays neutral and the detail muted.
   */
  accented?: boolean;
  onPress: () => void;
}

function TallButton({ icon, color, label, detail, accented = false, onPress }: TallButtonProps) {
  const colors = useColors();
  return (
    <PressArea
      onPress={onPress}
      className="min-h-[60px] flex-1 flex-row items-center gap-2 rounded-2xl border bg-surface px-3 py-2"
      style={{ borderColor: accented ? color : colors.border }}
    >
      <Icon name={icon} size={24} color={color} />
      <View className="flex-1">
        <AppText look="label">{label}</AppText>
        {detail ? (
          <AppText look="caption" tone="muted" style={accented ? { color } : undefined}>
            {detail}
          </AppText>
        ) : null}
      </View>
    </PressArea>
  );
}
