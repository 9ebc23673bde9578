/*
 * Gives the installations screen its sorted list, the open dialog and the operations on the
 * record. Every write goes through `change`, which takes a function from one state to the next.
 * What the cards start runs inside `orTell`, whereas the two dialog saves reject to their caller.
 * Photos and signatures are persisted first, and only then does the address that comes back enter
 * the record.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useOperations } from '@/components/providers/use-operations';
import { choosePhoto, takeLostPhoto, type PhotoSource } from '@/components/ui/choose-photo';
import { orTell } from '@/components/ui/or-tell';
import { persistInstallationPhoto, persistInstallationSignature } from '@/lib/inventory/installation-media';
import {
  addInstallationPhoto,
  ensureInstallationsForCompletedOrders,
  saveInstallationSignature,
  setInstallationStatus,
  updateInstallationDetails,
  type InstallationDetails,
} from '@/lib/inventory/installations';
import type { Installation, InstallationStatus, InventoryState } from '@/lib/inventory/types';
import { errorWith } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { newestFirst } from '@/lib/records/newest-first';

/**
 * Stands in until the record is loaded, so that sorting gets an empty list and not undefined.
 */
const NONE: readonly Installation[] = [];

const PHOTO = { quality: 0.7 };
/**
 * Marks where a photo belongs. `choosePhoto` and `takeLostPhoto` have to be given the same name,
 * or a lost photo isn't matched to this screen.
 */
const PLACE = 'installations';

/** The installations as the screen lists them, which dialog is open, and all that can be done to them. */
export function useInstallations() {
  const { record, loadFailed, reload, change } = useOperations();
  const [dialog, setDialog] = useState<{ kind: 'schedule' | 'signature'; installation: Installation } | null>(null);

  // Orders that were finished on another device come without an installation.
  useEffect(() => {
    // Relies on getting the same object back when no installation is missing. The effect runs
    // again after each change of the record, so without this comparison one stored change would
    // set off the next. The operation is then repeated inside `change`, on the state handed over
    // there.
    if (!record || ensureInstallationsForCompletedOrders(record) === record) return;
    change((state) => ensureInstallationsForCompletedOrders(state)).catch((error: unknown) => {
      console.error('Error adding installations:', error);
    });
  }, [record, change]);

  // Shared by a photo that was just chosen and one that is recovered later. Persisting is awaited
  // outside the operation, because an operation has to return the next state at once.
  const addPhoto = useCallback(
    async (id: string, photo: string) => {
      const uri = await persistInstallationPhoto(photo, id);
      await change((state) => addInstallationPhoto(state, id, uri));
    },
    [change],
  );
  useEffect(() => {
    const addLost = async () => {
      // `lost.item` is the installation id that went along as `target.item` when the photo was
      // chosen, so the photo reaches the right installation even though no card asks for it now.
      const lost = await takeLostPhoto(PLACE, PHOTO);
      if (lost) await addPhoto(lost.item, lost.photo);
    };
    void orTell(addLost);
  }, [addPhoto]);

  const actions = useMemo(
    () => ({
      openDialog: (kind: 'schedule' | 'signature', installation: Installation) => setDialog({ kind, installation }),
      apply: (operation: (state: InventoryState) => InventoryState) => orTell(() => change(operation)),
      addPhoto: (id: string, source: PhotoSource) =>
        orTell(async () => {
          const photo = await choosePhoto(source, {
            ...PHOTO,
            whyCamera: 'Se necesita acceso a la cámara para tomar fotografías.',
            target: { place: PLACE, item: id },
          });
          // Without a photo there is nothing to persist, and the record stays as it is.
          if (photo) await addPhoto(id, photo);
        }),
      setStatus: (installation: Installation, status: InstallationStatus) => {
        // Kept as a function because cancelling stores only later, from the button in the alert.
        const store = () => orTell(() => change((state) => setInstallationStatus(state, installation.id, status)));
        // Looks at the installation as the card passed it. Without a signature nothing is stored
        // and the status stays where it was.
        if (status === 'installed' && !installation.signatureUri) {
          alerts.show('Firma requerida', 'Captura la firma y el nombre del cliente antes de cerrar la instalación.');
          return undefined;
        }
        // Every status but 'cancelled' is stored at once; that one waits for the answer to the
        // alert.
        if (status !== 'cancelled') return store();
        // The way back isn't called "Cancelar" here: that reads like the button that was just touched by mistake.
        alerts.show(uiText('Cancelar instalación'), uiText('La instalación no se podrá retomar después.'), [
          { text: uiText('Volver'), style: 'cancel' },
          { text: uiText('Cancelar instalación'), style: 'destructive', onPress: () => void store() },
        ]);
        return undefined;
      },
    }),
    [addPhoto, change],
  );

  return {
    record,
    loadFailed,
    reload,
    installations: useMemo(
      () => newestFirst(record?.installations ?? NONE, ({ updatedAt }) => updatedAt),
      [record?.installations],
    ),
    actions,
    dialog,
    closeDialog: () => setDialog(null),
    /** These two reject with what the open dialog shows. */
    saveSchedule: (id: string, details: InstallationDetails) =>
      change((state) => updateInstallationDetails(state, id, details)),
    saveSignature: async (id: string, strokes: readonly string[], signedBy: string) => {
      // Stands before the `try`, so this text reaches the dialog as it is and nothing has been
      // persisted yet. A name of spaces alone counts as empty.
      if (!signedBy.trim()) throw new Error('Escribe el nombre del cliente.');
      try {
        const uri = await persistInstallationSignature(strokes, id);
        await change((state) => saveInstallationSignature(state, id, uri, signedBy));
      } catch (error) {
        throw errorWith(error, 'No fue posible guardar la firma.');
      }
    },
  };
}

/**
 * Taken from the hook itself, so the components that receive it follow any change to what it
 * returns.
 */
export type Installations = ReturnType<typeof useInstallations>;
export type InstallationActions = Installations['actions'];
