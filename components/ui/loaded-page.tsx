import type { ReactNode } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { LoadFailure } from './load-failure';
import { LoadingState } from './loading-state';
import { ScreenContainer } from './screen-container';
import { ScreenHeader } from './screen-header';

interface LoadedPageProps<Loaded> {
  title: string;
  /** What the screen shows; null until it is there. */
  record: Loaded | null;
  loadFailed: boolean;
  reload: () => unknown;
  /** While it loads. */
  loadingText?: string;
  children: (record: Loaded) => ReactNode;
}

/** A whole screen that has something to show only once a record is loaded. The children scroll by themselves. */
export function LoadedPage<Loaded>({
  title,
  record,
  loadFailed,
  reload,
  loadingText,
  children,
}: LoadedPageProps<Loaded>) {
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={title} />
        {record !== null ? (
          children(record)
        ) : loadFailed ? (
          <LoadFailure onRetry={reload} />
        ) : (
          <LoadingState text={loadingText} />
        )}
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}
