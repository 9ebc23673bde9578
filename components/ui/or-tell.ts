import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/**
 * For presses outside of dialogs: whoever pressed must hear that nothing was stored. Gives whether the action went
 * through.
 */
export async function orTell(action: () => Promise<unknown>, title = uiText('No se pudo completar')): Promise<boolean> {
  try {
    await action();
    return true;
  } catch (error) {
    alerts.show(title, errorText(error));
    return false;
  }
}
