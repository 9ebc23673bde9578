/*
 * Tells whether the settings hold unsaved changes and asks before they are left. Both hooks look
 * at the draft store when their functions are called, without subscribing to it.
 */
import { useApp } from '@/components/providers/app-provider';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { uiText } from '@/lib/localization/ui-text';
import { hasUnsaved } from '@/lib/settings/settings-draft';
import { useSettingsDraft } from './settings-draft';

/** For the way out of the settings: what was changed there has two save buttons. */
export function useAskToLeave(): () => boolean {
  const { lineCosts, giveUp } = useSettingsDraft();
  // A function, so the hint fits the costs unsaved at that moment.
  const hint = () =>
    lineCosts.current().unsaved.size > 0
      ? uiText('Los costos de tus Líneas Personalizadas tienen su propio botón, “Guardar costos”.')
      : '';
  return useLeaveQuestion(useHasUnsaved(), { hint, onGiveUp: giveUp });
}

export function useHasUnsaved(): () => boolean {
  const { settings } = useApp();
  const { current, lineCosts } = useSettingsDraft();
  // Either kind of unsaved change is enough.
  return () => lineCosts.current().unsaved.size > 0 || hasUnsaved(settings, current());
}
