/*
 * Shows the one dialog that is open over the installations, for the schedule or for the signature,
 * and passes on what is entered there. Each dialog gives `EditorSheet` a starting value; the sheet
 * hands the current draft to the fields and takes their changes through `setDraft`. On saving, the
 * draft goes with the installation's id to `saveSchedule` or `saveSignature`, whose promise goes
 * back to the sheet.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { InstallationDetails } from '@/lib/inventory/installations';
import type { Installation } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { SignaturePad } from './signature-pad';
import type { Installations } from './use-installations';

/** Each starts from the installation as it was when its button was pressed. */
export function InstallationDialogs({ installations }: { installations: Installations }) {
  const { dialog, closeDialog, saveSchedule, saveSignature } = installations;
  // Closing takes the whole sheet out of the tree, so strokes that weren't saved are gone and the
  // next dialog starts from its own value.
  if (!dialog) return null;
  const { kind, installation } = dialog;
  return kind === 'schedule' ? (
    <EditModal
      installation={installation}
      onClose={closeDialog}
      onSave={(details) => saveSchedule(installation.id, details)}
    />
  ) : (
    <SignatureModal
      installation={installation}
      onClose={closeDialog}
      onSave={({ strokes, signedBy }) => saveSignature(installation.id, strokes, signedBy)}
    />
  );
}

interface DialogProps<Draft> {
  installation: Installation;
  onClose: () => void;
  /**
   * What the promise resolves with has no meaning here, hence `unknown`. A rejection does: it
   * carries the text that the open dialog shows.
   */
  onSave: (draft: Draft) => Promise<unknown>;
}

function EditModal({ installation, onClose, onSave }: DialogProps<InstallationDetails>) {
  useTextsFollowLanguage();
  const { scheduledAt, responsible, address, note } = installation;
  return (
    <EditorSheet
      visible
      title="Programación"
      saveFill={WORK_BUTTON_FILL}
      value={{ scheduledAt, responsible, address, note }}
      onClose={onClose}
      onSave={onSave}
    >
      {(draft, setDraft) => {
        // Ties one text of the draft to an input: `field('address')` gives its value and a handler
        // that replaces `address` and leaves the other three as they are.
        const field = (name: keyof InstallationDetails) => ({
          value: draft[name],
          // Builds on `current` rather than on the `draft` of this render, so a change made just
          // before isn't overwritten.
          onChangeText: (text: string) => setDraft((current) => ({ ...current, [name]: text })),
        });
        return (
          <>
            <TextField
              label="Fecha y hora"
              placeholder="AAAA-MM-DD HH:mm"
              returnKeyType="done"
              {...field('scheduledAt')}
            />
            <TextField label="Responsable o cuadrilla" returnKeyType="done" {...field('responsible')} />
            <TextField label={uiText('Dirección')} returnKeyType="done" {...field('address')} />
            <TextField label="Notas" multiline {...field('note')} />
          </>
        );
      }}
    </EditorSheet>
  );
}

interface SignatureDraft {
  /**
   * The pad replaces the whole list each time, so it holds every stroke drawn so far and is empty
   * again after a wipe.
   */
  strokes: string[];
  signedBy: string;
}

function SignatureModal({ installation, onClose, onSave }: DialogProps<SignatureDraft>) {
  useTextsFollowLanguage();
  // Strokes start empty even if a signature is stored, as the pad does: signing again means
  // drawing it in full. The name falls back to the client only when `signedBy` is null or
  // undefined.
  const value: SignatureDraft = { strokes: [], signedBy: installation.signedBy ?? installation.clientName };
  return (
    <EditorSheet
      visible
      title="Firma de aceptación"
      saveFill={WORK_BUTTON_FILL}
      value={value}
      onClose={onClose}
      onSave={onSave}
    >
      {({ signedBy }, setDraft) => (
        <>
          <SignaturePad onChange={(strokes) => setDraft((current) => ({ ...current, strokes }))} />
          <TextField
            label={uiText('Nombre del cliente')}
            returnKeyType="done"
            value={signedBy}
            onChangeText={(text) => setDraft((current) => ({ ...current, signedBy: text }))}
          />
        </>
      )}
    </EditorSheet>
  );
}
