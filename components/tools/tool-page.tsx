import { useRef, type ReactElement } from 'react';
import { FlatList, KeyboardAvoidingView, View, type LayoutChangeEvent, type ListRenderItem } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';

interface ToolPageProps<Row extends { key: string }> {
  title: string;
  /** Hears the back button first; gives true when it took the press. */
  onBack: () => boolean;
  /** An element, not a component made at each letter: its fields would lose the keyboard. */
  inputs: ReactElement;
  /** Absent before the first run. */
  totals: ReactElement | null;
  /** Counts the runs. Each brings its totals into sight: they appear below the button that was pressed. */
  runs: number;
  /** Of the result: thousands of bars or sheets, of which only those in sight are drawn. */
  rows: readonly Row[];
  renderRow: ListRenderItem<Row>;
  foot?: ReactElement;
}

/** A workshop tool: what is typed, and the rows of its result below. */
export function ToolPage<Row extends { key: string }>(props: ToolPageProps<Row>) {
  const { title, onBack, inputs, totals, runs, rows, renderRow, foot } = props;
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList<Row>>(null);
  const shownRun = useRef(0);
  const showTotals = ({ nativeEvent }: LayoutChangeEvent) => {
    // Later edits of the inputs move the totals, too.
    if (shownRun.current === runs) return;
    shownRun.current = runs;
    list.current?.scrollToOffset({ offset: nativeEvent.layout.y });
  };
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={title} onBack={onBack} />
        <FlatList
          ref={list}
          data={rows}
          renderItem={renderRow}
          keyExtractor={({ key }) => key}
          ListHeaderComponent={
            <>
              {inputs}
              {totals ? (
                <View key={runs} onLayout={showTotals}>
                  {totals}
                </View>
              ) : null}
            </>
          }
          ListFooterComponent={foot}
          initialNumToRender={6}
          windowSize={3}
          contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
          {...keyboardScrolling}
        />
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}
