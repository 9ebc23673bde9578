import { orTell } from '@/components/ui/or-tell';
import { uiText } from '@/lib/localization/ui-text';

/** Whether a change could be stored. The user hears why not: what led to it goes no further then. */
export const isStored = (change: () => Promise<unknown>): Promise<boolean> =>
  orTell(change, uiText('No se pudo guardar'));
