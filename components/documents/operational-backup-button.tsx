/*
 * Offers a button that makes a PDF copy of records and shows its progress in place. A press marks
 * it busy, hands the file name, the failure texts and a build function to produceDocument, and
 * clears the mark when that is done. While busy, the icon gives way to a spinner and the subtitle
 * to a progress text.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { workColors } from '@/components/ui/work-colors';
import { buildOperationalBackupHtml, operationalBackupFileName } from '@/lib/documents/backups/backup-page';
import { produceDocument } from '@/lib/documents/document-entry';
import type { BackupDocument } from '@/lib/documents/types';
import { uiText } from '@/lib/localization/ui-text';

interface OperationalBackupButtonProps {
  /** A function is called on the press: a long document need not be built before anybody asks for it. */
  document: BackupDocument | (() => BackupDocument);
  /** The middle of the file's name. */
  fileLabel: string;
  label?: string;
  subtitle?: string;
}

/** Prints a copy of the screen's records. */
export function OperationalBackupButton({
  document,
  fileLabel,
  label = uiText('Imprimir respaldo'),
  subtitle = uiText('PDF local de solo lectura'),
}: OperationalBackupButtonProps) {
  // The default label and subtitle above are evaluated on each render, not once when the module
  // loads, so they don't stay fixed to the language of the start.
  useTextsFollowLanguage();
  const colors = useColors();
  const [busy, setBusy] = useState(false);
  // Goes into the caption and the aria-label alike, so a screen reader is told about the progress
  // too.
  const shownSubtitle = busy ? uiText('Generando documento…') : subtitle;

  const print = async () => {
    // Set before the await, so the spinner can appear while the document is still being made.
    setBusy(true);
    await produceDocument({
      failureTitle: uiText('No se pudo generar el respaldo'),
      failureText: uiText('Los datos permanecen sin cambios. Intenta nuevamente.'),
      logPrefix: 'No se pudo generar el respaldo operativo:',
      fileName: operationalBackupFileName(fileLabel),
      // A document given as a function is called in here and not during a render, so each run of
      // build reads the records as they are then.
      build: () => buildOperationalBackupHtml(typeof document === 'function' ? document() : document),
    });
    setBusy(false);
  };

  return (
    <PressArea
      aria-label={`${label}. ${shownSubtitle}`}
      onPress={print}
      className={`min-h-[64px] flex-row items-center gap-3 rounded-2xl border border-border bg-surface px-4 py-3 ${busy ? 'opacity-[0.65]' : ''}`}
    >
      <View
        className="h-10 w-10 items-center justify-center rounded-xl"
        style={{ backgroundColor: `${workColors.accent}18` }}
      >
        {busy ? (
          <ActivityIndicator size="small" color={workColors.accent} />
        ) : (
          <Icon name="picture-as-pdf" size={24} color={workColors.accent} />
        )}
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="label">{label}</AppText>
        <AppText look="caption" tone="muted">
          {shownSubtitle}
        </AppText>
      </View>
      <Icon name="chevron-right" size={24} color={colors.muted} />
    </PressArea>
  );
}
