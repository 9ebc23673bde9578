/*
 * Draws the saved quotations as one flat list of card rows under a scrolling header. The `list`
 * object supplies the quotations that pass the filter, the open id and whether all its pieces
 * show; cardRows turns these into rows, and each row is drawn by QuotationCardRow. The header
 * sends search text and filters back through changeFilter, and the quotations that come back make
 * new rows. Presses on a card head go through useSteadyCard, which also needs the list's ref and
 * scroll events.
 */
import { useMemo, useRef } from 'react';
import { FlatList, RefreshControl, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { RefreshButton } from '@/components/ui/refresh-button';
import { SearchBox } from '@/components/ui/search-box';
import { useColors } from '@/components/ui/use-colors';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { uiText } from '@/lib/localization/ui-text';
import { BackupButtons } from './backup-buttons';
import type { QuotationActions } from './card-actions';
import { cardRows, type CardRow } from './card-rows';
import { HistoryFilters } from './history-filters';
import { HistoryStatistics } from './history-statistics';
import { QuotationCardRow } from './quotation-card';
import type { QuotationList as Listed } from './use-quotation-list';
import type { SavedDocuments } from './use-saved-documents';

interface QuotationListProps {
  /**
   * Shared by the rows, the header and the empty state, so all of them show the same filter and
   * the same quotations.
   */
  list: Listed;
  actions: QuotationActions;
  documents: SavedDocuments;
}

/** The saved quotations under their search and filters, which scroll with them. */
export function QuotationList({ list, actions, documents }: QuotationListProps) {
  // Added to the 24 of bottom padding: with an inset of 34 the content ends in 58, and the last
  // card can be scrolled clear of the system bar.
  const { bottom } = useSafeAreaInsets();
  const { primary } = useColors();
  const { quotations, expandedQuotationId, showsAllPieces, refreshing, refresh } = list;
  // A redraw for another reason, such as `refreshing` going on or off, keeps the same array, so
  // the FlatList sees no new data.
  const rows = useMemo(
    () => cardRows(quotations, expandedQuotationId, showsAllPieces),
    [quotations, expandedQuotationId, showsAllPieces],
  );
  // Its ref, onScroll and press belong to the same FlatList: handing list.toggle straight to the
  // rows would leave the hook out.
  const steady = useSteadyCard<CardRow>(list.toggle);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item, index }) => (
        <QuotationCardRow
          row={item}
          index={index}
          onToggle={steady.press}
          actions={actions}
          documents={documents}
          onShowAllPieces={list.showAllPieces}
        />
      )}
      // Half a screen of rows is kept ready above and below: each letter of a search makes the new ones at once.
      windowSize={2}
      // An element, not a component made here: the search box must stay the same one, or it loses the keyboard.
      ListHeaderComponent={
        <ListHead list={list} scrollTo={(offset) => steady.list.current?.scrollToOffset({ offset, animated: false })} />
      }
      ListEmptyComponent={<NothingListed hasHistory={list.history.length > 0} />}
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[primary]} />}
      {...keyboardScrolling}
    />
  );
}

/**
 * Gets scrollTo from the list because it has no ref to it. The heading's y is measured inside this
 * header, which starts below the list's padding of 16: a y of 520 lies at 536 in the content, so
 * scrolling to 520 leaves the heading 16 below the top.
 */
function ListHead({ list, scrollTo }: { list: Listed; scrollTo: (offset: number) => void }) {
  const { t } = useLocalization();
  // More than a small phone shows lies between the search and what it finds.
  const results = useRef(0);
  // changeFilter merges what it is given into the current filter, so new search text leaves status
  // and period as they were.
  const { filter, changeFilter, quotations, refreshing, refresh } = list;
  return (
    <View className="gap-3">
      <SearchBox
        hint={uiText('Buscar cliente, teléfono o folio')}
        value={filter.searchText}
        onChange={(searchText) => changeFilter({ searchText })}
        onSubmit={() => scrollTo(results.current)}
      />
      <BackupButtons />
      <HistoryStatistics />
      <RefreshButton refreshing={refreshing} onRefresh={refresh} />
      <HistoryFilters status={filter.status} period={filter.period} onChange={changeFilter} />
      <View
        className="flex-row items-center justify-between gap-3"
        onLayout={({ nativeEvent }) => (results.current = nativeEvent.layout.y)}
      >
        <AppText look="label" role="heading" className="uppercase">
          {t('dashboard.quotes')}
        </AppText>
        <AppText look="caption" tone="muted" role="status">
          {`${quotations.length}${uiText(' resultados')}`}
        </AppText>
      </View>
    </View>
  );
}

/**
 * `hasHistory` looks at the unfiltered history: with 12 saved quotations and a search that matches
 * none, the text speaks of the filters; with none saved, it says where quotations will appear.
 */
function NothingListed({ hasHistory }: { hasHistory: boolean }) {
  const { t } = useLocalization();
  return (
    <EmptyState
      icon="history"
      title={t('history.empty')}
      text={
        hasHistory
          ? uiText('No hay resultados para la búsqueda o los filtros seleccionados.')
          : uiText('Las cotizaciones guardadas aparecerán aquí y permanecerán disponibles entre actualizaciones.')
      }
    />
  );
}
