import { useCallback } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { StoredElsewhereError } from '@/lib/storage/stored-elsewhere';

/**
 * Saves a working copy. What another tab has stored since the copy was read is replaced only if the user agrees; null:
 * both stay as they are.
 */
type SaveOrAsk = <Item>(save: () => Promise<Item>, copy: { replaceStored: () => void }) => Promise<Item | null>;

export function useAskToReplace(): SaveOrAsk {
  const { t } = useLocalization();
  return useCallback(
    async (save, copy) => {
      try {
        return await save();
      } catch (error) {
        if (!(error instanceof StoredElsewhereError)) throw error;
      }
      const isAgreed = await new Promise<boolean>((answer) => {
        alerts.show(
          uiText('Cambios en otra pestaña'),
          uiText(
            'Cambió en otra pestaña después de que se abrió aquí. Si actualizas, lo que ves aquí reemplaza lo que se guardó allá.',
          ),
          [
            { text: t('common.cancel'), style: 'cancel', onPress: () => answer(false) },
            { text: uiText('Actualizar'), onPress: () => answer(true) },
          ],
        );
      });
      if (!isAgreed) return null;
      copy.replaceStored();
      return save();
    },
    [t],
  );
}
