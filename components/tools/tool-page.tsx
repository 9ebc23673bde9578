import type { ReactElement } from 'react';
import { FlatList, KeyboardAvoidingView, type ListRenderItem } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';

interface ToolPageProps<Row extends { key: string }> {
  title: string;
  /** An element, not a component made at each letter: its fields would lose the keyboard. */
  inputs: ReactElement;
  /** Of the result: thousands of bars or sheets, of which only those in sight are drawn. */
  rows: readonly Row[];
  renderRow: ListRenderItem<Row>;
  foot?: ReactElement;
}

/** A workshop tool: what is typed, and the rows of its result below. */
export function ToolPage<Row extends { key: string }>({ title, inputs, rows, renderRow, foot }: ToolPageProps<Row>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={title} />
        <FlatList
          data={rows}
          renderItem={renderRow}
          keyExtractor={({ key }) => key}
          ListHeaderComponent={inputs}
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
