/*
 * Listens for finished PDF exports and shows a dialog with what can be done with the file. The
 * saved PDF in state is also what makes the dialog visible, so clearing it closes the dialog. Each
 * entry of `ACTIONS` brings its texts, colours and the function to run. One `running` id is shared
 * by all buttons: it blocks them, and the closing too, until the action has ended.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { CardDialog } from '@/components/ui/card-dialog';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { subscribeToPdfExports } from '@/lib/documents/pdf/pdf-file';
import { openGeneratedPdf, shareGeneratedPdf, showGeneratedPdfLocation } from '@/lib/documents/pdf/saved-pdf';
import type { SavedPdf } from '@/lib/documents/types';
import { messageOf } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/**
 * To add an action, extend the `id` union and `ACTIONS`; the dialog draws whatever the list holds,
 * in its order.
 */
interface PdfAction {
  id: 'share' | 'open' | 'location';
  readonly title: string;
  readonly subtitle: string;
  color: string;
  /** Of its letters, in both themes: white ones on orange are lost in the sun. */
  letters: '#FFFFFF' | '#111827';
  icon: IconName;
  /**
   * May return a promise or a plain value, since `runAction` awaits either.
   */
  run: (pdf: SavedPdf) => unknown;
}

const ACTIONS: readonly PdfAction[] = [
  {
    id: 'share',
    // A getter, so the text is looked up at each draw. A plain value would be fixed when the
    // module loads and keep the language of that moment.
    get title() {
      return uiText('Compartir');
    },
    subtitle: 'WhatsApp, Gmail, Telegram...',
    color: '#F47B20',
    letters: '#111827',
    icon: 'share',
    run: shareGeneratedPdf,
  },
  {
    id: 'open',
    get title() {
      return uiText('Abrir PDF');
    },
    get subtitle() {
      return uiText('Visor de PDF del dispositivo');
    },
    color: '#2563EB',
    letters: '#FFFFFF',
    icon: 'open-in-new',
    run: openGeneratedPdf,
  },
  {
    id: 'location',
    get title() {
      return uiText('Ver ubicación');
    },
    get subtitle() {
      return uiText('Dónde se guardó el archivo');
    },
    color: '#555D6A',
    letters: '#FFFFFF',
    icon: 'folder-open',
    run: showGeneratedPdfLocation,
  },
];

/** Offers to share, open or find each document as soon as its PDF file is saved, whatever screen made it. */
export function PdfGeneratedModal() {
  const { t } = useLocalization();
  const colors = useColors();
  // Null means closed. An export that arrives while the dialog is open replaces the document
  // shown.
  const [pdf, setPdf] = useState<SavedPdf | null>(null);
  const [running, setRunning] = useState<PdfAction['id'] | null>(null);
  // The subscription's return value becomes the effect's cleanup, so it has to be the function
  // that unsubscribes.
  useEffect(() => subscribeToPdfExports(setPdf), []);

  // Also reached by ways of closing other than the button, so it checks `running` itself and
  // doesn't rely on the button being disabled.
  const close = () => {
    if (!running) setPdf(null);
  };
  // Leaves the dialog open afterwards, so that a document can be shared and then opened as well.
  const runAction = async (action: PdfAction) => {
    if (!pdf) return;
    setRunning(action.id);
    try {
      await action.run(pdf);
    } catch (error) {
      // Caught here because the press handler doesn't wait for the promise: without this the user
      // would see nothing of a failure.
      alerts.show(uiText('No se pudo completar'), messageOf(error, uiText('No se pudo completar la acción.')));
    } finally {
      // Runs after success and failure alike. If the id stayed set, the buttons would remain
      // disabled and `close` would do nothing.
      setRunning(null);
    }
  };

  return (
    <CardDialog visible={pdf !== null} label={uiText('PDF Generado')} onClose={close}>
      <View className="h-16 w-16 items-center justify-center self-center rounded-full bg-success">
        <Icon name="check" size={40} color={colors.surface} />
      </View>
      <AppText look="title" role="heading" className="text-center">
        {uiText('PDF Generado')}
      </AppText>
      <View className="flex-row items-center gap-2 rounded-xl border border-border bg-background px-3 py-2">
        <Icon name="picture-as-pdf" color={colors.error} />
        <AppText look="label" numberOfLines={2} className="min-w-0 flex-1">
          {pdf?.fileName}
        </AppText>
      </View>
      {ACTIONS.map((action) => (
        <ActionButton key={action.id} action={action} running={running} onPress={() => runAction(action)} />
      ))}
      <Button kind="secondary" label={t('common.close')} disabled={running !== null} onPress={close} />
    </CardDialog>
  );
}

interface ActionButtonProps {
  action: PdfAction;
  running: PdfAction['id'] | null;
  onPress: () => unknown;
}

function ActionButton({ action, running, onPress }: ActionButtonProps) {
  const { id, title, subtitle, color, letters, icon } = action;
  // Tells the buttons that wait from the one at work. With `running` at 'open', the open button
  // shows a spinner at full strength while the other two fade to 0.55; all three are disabled.
  const waits = running !== null && running !== id;
  return (
    <PressArea
      aria-label={`${title}. ${subtitle}`}
      disabled={running !== null}
      onPress={onPress}
      className="min-h-16 flex-row items-center gap-3 rounded-2xl px-4 py-2"
      style={{ backgroundColor: color, opacity: waits ? 0.55 : 1 }}
    >
      {running === id ? <ActivityIndicator color="#FFFFFF" /> : <Icon name={icon} color="#FFFFFF" />}
      <View className="flex-1">
        <Text className="text-[17px] font-bold" style={{ color: letters }}>
          {title}
        </Text>
        <Text className="text-[13px]" style={{ color: letters }}>
          {subtitle}
        </Text>
      </View>
      <Icon name="chevron-right" color="#FFFFFF" />
    </PressArea>
  );
}
