/*
 * Draws the row of five buttons under an open quotation. The card knows nothing of what the
 * actions do: it binds its quotation to the handlers it is given, and each press passes the whole
 * record on.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { Quotation } from '@/lib/quote/quotation';

/**
 * The result type is unknown so that handlers returning a promise fit as well as those returning
 * nothing; nothing here reads the result.
 */
type QuotationAction = (quotation: Quotation) => unknown;

/**
 * The handlers take the quotation as an argument, so one object of them can serve every card of a
 * list.
 */
export interface QuotationActions {
  openPieceManager: QuotationAction;
  duplicateQuotation: QuotationAction;
  openStatusModal: QuotationAction;
  shareHistoryQuotation: QuotationAction;
  confirmDeleteQuotation: QuotationAction;
}

interface CardActionsProps {
  quotation: Quotation;
  actions: QuotationActions;
}

/** Every status has all of them: each says itself what it doesn't allow. */
export function CardActions({ quotation, actions }: CardActionsProps) {
  const { t } = useLocalization();
  const colors = useColors();
  // This is called as a plain function and not used as a component. As a component it would have a
  // new identity at each render, and React would mount the buttons anew each time.
  const button = (label: string, icon: IconName, tint: string, action: QuotationAction) => (
    <ActionButton label={label} icon={icon} tint={tint} onPress={() => action(quotation)} />
  );
  return (
    <View className="flex-row flex-wrap gap-2">
      {button(uiText('Editar'), 'edit', colors.primary, actions.openPieceManager)}
      {button('Duplicar', 'content-copy', '#8B5CF6', actions.duplicateQuotation)}
      {button(uiText('Cambiar Estado'), 'sync-alt', colors.warning, actions.openStatusModal)}
      {button(t('common.share'), 'share', colors.primary, actions.shareHistoryQuotation)}
      {button(t('common.delete'), 'delete-outline', colors.error, actions.confirmDeleteQuotation)}
    </View>
  );
}

interface ActionButtonProps {
  label: string;
  icon: IconName;
  /**
   * Must be a six-digit hex colour, because two alpha digits are appended to it: '#8B5CF6' becomes
   * '#8B5CF666' for the border, 40% opaque, and '#8B5CF614' for the fill, about 8%. A colour name
   * or an rgb() value would give an invalid string.
   */
  tint: string;
  onPress: () => unknown;
}

function ActionButton({ label, icon, tint, onPress }: ActionButtonProps) {
  return (
    <PressArea
      onPress={onPress}
      className="min-h-14 grow basis-[30%] items-center justify-center gap-0.5 rounded-xl border px-1 py-2"
      style={{ borderColor: `${tint}66`, backgroundColor: `${tint}14` }}
    >
      <Icon name={icon} size={22} color={tint} />
      <AppText look="caption" className="text-center font-bold">
        {label}
      </AppText>
    </PressArea>
  );
}
