import { useState, type Dispatch, type ReactNode, type SetStateAction } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { BottomSheet, type BottomSheetProps } from './bottom-sheet';
import { Button } from './button';

interface EditorSheetProps<Draft> extends Omit<BottomSheetProps, 'actions' | 'failure' | 'blocker' | 'children'> {
  /** What the page holds; the draft starts from it each time the sheet opens. */
  value: Draft;
  /** The sheet closes when it has ended. It stays, with what was typed, after false, and tells why after a rejection. */
  onSave: (draft: Draft) => unknown;
  saveLabel?: string;
  saveTestID?: string;
  /** As the `fill` of a button. */
  saveFill?: string;
  /** What the draft still lacks. It stands over the buttons, and saving waits for it. */
  blocker?: (draft: Draft) => string | null;
  children: (draft: Draft, setDraft: Dispatch<SetStateAction<Draft>>) => ReactNode;
}

/** Edits a copy: only its save button changes the page; cancel, close and the back button drop the draft. */
export function EditorSheet<Draft>({
  value,
  onSave,
  saveLabel,
  saveTestID,
  saveFill,
  blocker = () => null,
  visible,
  onClose,
  children,
  ...sheet
}: EditorSheetProps<Draft>) {
  const { t } = useLocalization();
  const [draft, setDraft] = useState(value);
  const [wasVisible, setWasVisible] = useState(visible);
  const [saving, setSaving] = useState(false);
  const [failure, setFailure] = useState<string>();
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setFailure(undefined);
    if (visible) setDraft(value);
  }

  const missing = blocker(draft);
  const save = async () => {
    setSaving(true);
    setFailure(undefined);
    try {
      if ((await onSave(draft)) !== false) onClose();
    } catch (error) {
      setFailure(errorText(error));
    } finally {
      setSaving(false);
    }
  };
  return (
    <BottomSheet
      {...sheet}
      visible={visible}
      onClose={onClose}
      failure={failure}
      blocker={missing}
      actions={
        <>
          <Button kind="secondary" label={t('common.cancel')} onPress={onClose} className="flex-1" />
          <Button
            label={saving ? uiText('Guardando…') : (saveLabel ?? t('common.save'))}
            fill={saveFill}
            disabled={missing !== null}
            onPress={save}
            className="flex-1"
            testID={saveTestID}
          />
        </>
      }
    >
      {children(draft, setDraft)}
    </BottomSheet>
  );
}
