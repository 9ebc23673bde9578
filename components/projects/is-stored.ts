import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/** Whether a change could be stored. The user hears why not: what led to it goes no further then. */
export async function isStored(change: () => Promise<unknown>): Promise<boolean> {
  try {
    await change();
    return true;
  } catch (error) {
    console.error('Could not store a change of the projects:', error);
    alerts.show(uiText('No se pudo guardar'), errorText(error));
    return false;
  }
}
