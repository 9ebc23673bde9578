/*
 * Draws the bar below a builder step: two narrow actions and one wide button that takes the
 * remaining width. It keeps no state: the place in the sequence and the progress of saving come in
 * as props, and each press goes out through a callback. While saving is true all three are
 * disabled, so neither a move nor a second save can start from here.
 */
import { ActivityIndicator, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import type { ThemeToken } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';

interface BuilderFooterProps {
  /**
   * This and isLast change only labels and an icon. The same onBack and onNext are called at the
   * ends, so the caller decides what leaving or finishing does.
   */
  isFirst: boolean;
  isLast: boolean;
  saving: boolean;
  /**
   * Without unsaved changes the save action is disabled and its icon muted.
   */
  unsaved: boolean;
  /**
   * An async handler fits as well, but its promise is neither awaited nor caught here.
   */
  onBack: () => unknown;
  onSave: () => unknown;
  onNext: () => unknown;
}

/** The ways on from a step: back, stored as it is, and forwards. */
export function BuilderFooter({ isFirst, isLast, saving, unsaved, onBack, onSave, onNext }: BuilderFooterProps) {
  const { t } = useLocalization();
  return (
    <View className="flex-row items-center gap-1 border-t border-border bg-surface px-3 py-2">
      <SmallAction
        icon="arrow-back"
        label={t(isFirst ? 'custom.exit' : 'common.back')}
        disabled={saving}
        onPress={onBack}
      />
      <SmallAction
        icon="save"
        tone={unsaved ? 'primary' : 'muted'}
        label={t('custom.saveDraft')}
        disabled={saving || !unsaved}
        busy={saving}
        onPress={onSave}
      />
      <Button
        label={t(isLast ? 'custom.enableQuote' : 'common.continue')}
        trailingIcon={isLast ? 'check' : 'arrow-forward'}
        disabled={saving}
        onPress={onNext}
        className="ml-1 flex-1"
      />
    </View>
  );
}

interface SmallActionProps {
  icon: IconName;
  label: string;
  tone?: ThemeToken;
  disabled: boolean;
  /**
   * Only swaps the icon for a spinner; blocking the press is up to disabled.
   */
  busy?: boolean;
  onPress: () => unknown;
}

/** Its label stands under the icon: beside it, the button that leads on would have no room. */
function SmallAction({ icon, label, tone = 'foreground', disabled, busy = false, onPress }: SmallActionProps) {
  const colors = useColors();
  return (
    <PressArea
      disabled={disabled}
      onPress={onPress}
      className="min-h-14 w-[76px] items-center justify-center gap-0.5 rounded-xl px-1"
    >
      {busy ? (
        <ActivityIndicator size="small" color={colors.primary} />
      ) : (
        <Icon name={icon} size={22} color={colors[tone]} />
      )}
      <AppText look="caption" tone={disabled ? 'muted' : 'foreground'} className="text-center text-[12px] leading-4">
        {label}
      </AppText>
    </PressArea>
  );
}
