/*
 * Lays out the screen of custom lines: a scrolling column of cards with the create button floating
 * over its lower edge. What is shown follows the state reported by useLineList, which also
 * supplies the handlers for opening, deleting, creating and retrying. Cards are drawn whatever the
 * state is, so lines already held stay in view when a later read fails.
 */
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { LoadFailure } from '@/components/ui/load-failure';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import { LineCard } from './line-card';
import { useLineList } from './use-line-list';

/** All lines that the workshop has built or begun, under the button that begins another. */
export function LineList() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const list = useLineList();
  // Shared by the button's offset and the scroll padding, so the last card can be scrolled clear
  // of the button. With a bottom inset of 34, the button sits at 50 and the content ends with 114
  // of padding.
  const underList = bottom + 16;
  return (
    <View className="flex-1">
      <ScrollView contentContainerClassName="gap-4 p-4" contentContainerStyle={{ paddingBottom: underList + 48 + 16 }}>
        <Notice icon="construction" text={t('custom.description')} />
        {list.state === 'loading' ? <LoadingState /> : null}
        {list.state === 'failed' ? <LoadFailure title={uiText('No se pudieron cargar')} onRetry={list.retry} /> : null}
        {list.state === 'loaded' && list.lines.length === 0 ? (
          <EmptyState icon="add-circle-outline" title={t('custom.first')} text={t('custom.firstDescription')} />
        ) : null}
        {list.lines.map((line, index) => (
          <LineCard
            key={line.id}
            line={line}
            position={index + 1}
            onOpen={() => list.handleOpen(line)}
            onDelete={() => list.handleDelete(line)}
          />
        ))}
      </ScrollView>
      <View className="absolute left-4 right-4" style={{ bottom: underList }}>
        <Button icon="add" label={t('custom.create')} onPress={list.handleCreate} />
      </View>
    </View>
  );
}
