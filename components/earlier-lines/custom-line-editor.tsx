/*
 * Draws the editor for a whole line around the state kept by useCustomLineEditor. While there is
 * no line, NoLine tells whether it is loading, missing or could not be read. Once there is one,
 * the pinned chips choose a tab from EDITOR_TABS, and that tab gets the line, updateLine and the
 * formula test. The tabs edit through updateLine, and the footer saves the result or asks to reset
 * it. Only the choice of tab and the scroll position are handled here.
 */
import { useRouter } from 'expo-router';
import { useRef, useState, type ReactNode } from 'react';
import { View, type ScrollView } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ChipRow } from '@/components/ui/choices';
import { endEditing } from '@/components/ui/editing';
import { Icon, type IconName } from '@/components/ui/icon';
import { LoadFailure } from '@/components/ui/load-failure';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';
import { ScrollPage } from '@/components/ui/scroll-page';
import type { ThemeToken } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import { EDITOR_TABS, type EditorTabKey } from './editor-tabs';
import { useCustomLineEditor } from './use-custom-line-editor';

/** The screen for lines that were made before there was a builder: all of a line, a tab for each kind of part. */
export function CustomLineEditor({ id }: { id: string }) {
  useTextsFollowLanguage();
  const editor = useCustomLineEditor(id);
  const [activeTab, setActiveTab] = useState<EditorTabKey>('info');
  const page = useRef<ScrollView>(null);
  const { line, updateLine, formulaTest } = editor;
  // Has to come after the hooks above, since React needs the same hooks to be called on every
  // render, with or without a line.
  if (!line) return <NoLine status={editor.loadStatus} onRetry={editor.load} />;

  const openTab = (key: EditorTabKey) => {
    setActiveTab(key);
    // All tabs share one scroll view, which would otherwise keep its offset: a tab opened from far
    // down a long one would start in its middle. The jump is not animated, so the new tab is at
    // its top at once.
    page.current?.scrollTo({ y: 0, animated: false });
  };
  // Capitalised because JSX takes a lower-case tag for a built-in element. find may return
  // undefined as far as the types know, hence the check before it is drawn.
  const Tab = EDITOR_TABS.find(({ value }) => value === activeTab)?.content;
  return (
    <ScrollPage
      title={line.nombre || 'Editor de Línea'}
      onBack={editor.askToLeave}
      scrollRef={page}
      pinned={<ChipRow label={uiText('Editor de Línea')} options={EDITOR_TABS} value={activeTab} onChange={openTab} />}
      footer={
        // Android leaves the focus in the field on a tap on a dimmed button, and a quantity counts once its field is
        // left. Not before the finger is lifted: the bar moves as the keyboard goes, and the press would miss its button.
        <View className="flex-row gap-3" onTouchEnd={() => void endEditing()}>
          <Button kind="danger" icon="restore" label="Restablecer" onPress={editor.confirmFactoryReset} />
          <Button
            icon="save"
            label={uiText('Guardar')}
            disabled={!editor.hasUnsavedChanges}
            onPress={editor.saveEditedLine}
            className="flex-1"
          />
        </View>
      }
    >
      {Tab ? <Tab line={line} updateLine={updateLine} formulaTest={formulaTest} /> : null}
    </ScrollPage>
  );
}

interface NoLineProps {
  /**
   * Taken from the hook's return type, so the two cannot drift apart.
   */
  status: ReturnType<typeof useCustomLineEditor>['loadStatus'];
  /**
   * The result is ignored, so a load function that returns a promise fits as well.
   */
  onRetry: () => unknown;
}

/**
 * Any status other than 'failed' and 'missing' shows the loading message. Only a failed read
 * offers a retry. For a missing line the button replaces this screen instead of pushing a new one,
 * so going back from the list does not lead to the missing line again.
 */
function NoLine({ status, onRetry }: NoLineProps) {
  const router = useRouter();
  return (
    <ScreenContainer>
      <ScreenHeader title={uiText('Editor de Línea')} />
      <View className="flex-1 justify-center">
        {status === 'failed' ? (
          <LoadFailure
            title={uiText('No se pudo leer la línea')}
            text={uiText('Sigue guardada en el dispositivo.')}
            onRetry={onRetry}
          />
        ) : status === 'missing' ? (
          <Message icon="error-outline" tone="warning" title="No encontramos esta línea">
            <AppText tone="muted" className="text-center">
              {uiText('Regresa al administrador para abrirla de nuevo o crear una configuración.')}
            </AppText>
            <Button
              label={uiText('Ir a Líneas Personalizadas')}
              onPress={() => router.replace('/custom-lines')}
              className="mt-2 self-stretch"
            />
          </Message>
        ) : (
          <Message icon="tune" tone="primary" title="Cargando configuración..." />
        )}
      </View>
    </ScreenContainer>
  );
}

interface MessageProps {
  icon: IconName;
  tone: ThemeToken;
  title: string;
  children?: ReactNode;
}

/**
 * Announced politely, so a screen reader reads the change of state without breaking off what it is
 * saying. The children are for what goes below the title, such as a way out.
 */
function Message({ icon, tone, title, children }: MessageProps) {
  const colors = useColors();
  return (
    <View role="status" aria-live="polite" className="items-center gap-3 p-6">
      <Icon name={icon} size={44} color={colors[tone]} />
      <AppText look="title" className="text-center">
        {title}
      </AppText>
      {children}
    </View>
  );
}
