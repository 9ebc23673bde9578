import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { uiText } from '@/lib/localization/ui-text';

/** Asks before a tool closes with a typed list: it stores none, not even with the report. */
export const useAskToDropList = (hasList: boolean): (() => boolean) =>
  useLeaveQuestion(() => hasList, {
    hint: () => uiText('La lista de medidas no se guarda aquí: se pierde al salir.'),
  });
