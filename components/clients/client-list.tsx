/*
 * Derives the clients from the saved quotations instead of storing them: the history is grouped
 * into a directory, the search narrows that, and the list shows what is left. The history is read
 * again whenever the screen gains focus, and the rest follows from it. The backup and the figures
 * are built once as elements, then placed either above the list or in its footer.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useMemo, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { EmptyState } from '@/components/ui/empty-state';
import { FigureTile } from '@/components/ui/figure-tile';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { SearchBox } from '@/components/ui/search-box';
import { useRoomAbove } from '@/components/ui/use-pinning';
import { buildClientsBackupDocument } from '@/lib/documents/backups/clients-backup';
import { buildClientDirectory, searchClients } from '@/lib/history/client-directory';
import { uiText } from '@/lib/localization/ui-text';
import { ClientCard } from './client-card';

/**
 * Whom the workshop has quoted for, under a search that stays in sight. What else stands above the clients goes below them
 * where it would leave them no room: on a phone on its side, and over the keyboard.
 */
export function ClientList() {
  const router = useRouter();
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { history, refreshHistory } = useApp();
  const [searchText, setSearchText] = useState('');
  // The callback must be stable, or the effect would run again after every render while the screen
  // has focus. `void` drops the promise, since what an effect returns is taken for its cleanup.
  useFocusEffect(useCallback(() => void refreshHistory(), [refreshHistory]));

  // Two steps, so that typing only filters and doesn't group the whole history again.
  const directory = useMemo(() => buildClientDirectory(history), [history]);
  const found = useMemo(() => searchClients(directory, searchText), [directory, searchText]);
  // Every card opens the same history page, so one stable function serves them all and lets the
  // memoised cards skip renders.
  const openHistory = useCallback(() => router.push('/history'), [router]);

  const hasRoom = useRoomAbove();
  // Takes the whole directory, not what the search found. It is passed as a function, so drawing
  // the screen doesn't build the document.
  const backup = (
    <>
      <AppText look="caption" tone="muted">
        {uiText('Directorio derivado exclusivamente de cotizaciones reales guardadas.')}
      </AppText>
      <OperationalBackupButton
        document={() => buildClientsBackupDocument(directory)}
        fileLabel="Clientes"
        subtitle={uiText('Directorio y valor cotizado')}
      />
    </>
  );
  // The figures ignore the search too: with 3 clients and 7 quotations they read 3 and 7, even
  // when one client matches.
  const figures = (
    <View className="flex-row gap-3">
      <FigureTile value={String(directory.length)} label={t('dashboard.clients')} />
      <FigureTile value={String(history.length)} label={t('dashboard.quotes')} />
    </View>
  );
  // The nulls around the search box hold their places, so it remains the same element when the
  // room changes. Otherwise opening the keyboard could remount it and lose the focus.
  return (
    <>
      <View className="gap-3 px-4 pb-1 pt-4">
        {hasRoom ? backup : null}
        <SearchBox hint={uiText('Buscar nombre, teléfono o proyecto')} value={searchText} onChange={setSearchText} />
        {hasRoom ? figures : null}
      </View>
      <FlatList
        data={found}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <ClientCard client={item} onPress={openHistory} />}
        ListEmptyComponent={<NoClients searching={searchText !== ''} />}
        ListFooterComponent={
          hasRoom ? null : (
            <View className="gap-3">
              {backup}
              {figures}
            </View>
          )
        }
        className="flex-1"
        contentContainerStyle={{ padding: 16, paddingTop: 8, paddingBottom: bottom + 24, gap: 12 }}
        {...keyboardScrolling}
      />
    </>
  );
}

/**
 * Tells an empty directory from a search without matches. Any text counts as searching, even a
 * single space.
 */
const NoClients = ({ searching }: { searching: boolean }) =>
  searching ? (
    <EmptyState icon="people-outline" title="Sin coincidencias" text="Prueba con otro nombre, teléfono o proyecto." />
  ) : (
    <EmptyState
      icon="people-outline"
      title="Aún no hay clientes"
      text="Los clientes aparecerán aquí al guardar cotizaciones."
    />
  );
