import { useNavigation } from 'expo-router';
import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { useQuote } from '@/components/providers/quote-provider';
import { ScrollPage } from '@/components/ui/scroll-page';
import { useBackButton } from '@/components/ui/use-back-button';
import { hasPiece } from '@/lib/quote/pieces';
import { useLeaveDialog } from './leave-dialog';

interface WizardPageProps {
  title: string;
  /** What is being measured or chosen for; it scrolls away above the drawing. */
  intro?: ReactNode;
  /** The drawing of the piece: it stays in sight while the rest scrolls. */
  preview?: ReactNode;
  /** The button that leads to the next step. */
  footer?: ReactNode;
  /** What both back buttons do in a view inside the step, which otherwise would be left with all that was drawn. */
  onBack?: () => void;
  /**
   * What both back buttons do before they leave the step: it writes what was drawn. The screen's removal must not, as
   * saving the quotation removes it too.
   */
  onLeave?: () => void;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
}

/** What all steps of the quotation wizard share. */
export function WizardPage({ title, intro, preview, footer, onBack, onLeave, scrollRef, children }: WizardPageProps) {
  const keepPieces = useKeepPieces();
  const { openingReference } = useQuote().state;
  const goBack = () => {
    if (onBack) {
      onBack();
      return true;
    }
    onLeave?.();
    return keepPieces();
  };
  useBackButton(goBack);
  return (
    <ScrollPage
      title={title}
      onBack={goBack}
      intro={intro}
      pinned={preview}
      footer={footer}
      floatingButton={openingReference !== null}
      // The drawing unfolds when a measure is left, which would pull the page from under the finger.
      keepKeyboard={preview !== undefined}
      scrollRef={scrollRef}
    >
      {children}
    </ScrollPage>
  );
}

/**
 * Once a piece is saved, the steps of the next one stand right on the home screen, as do the measures of a piece that the
 * end of the app cut short: going back there would put the pieces out of reach. So both back buttons ask first.
 */
function useKeepPieces(): () => boolean {
  const { state } = useQuote();
  const navigation = useNavigation();
  const askToLeave = useLeaveDialog();
  return () => {
    const stack = navigation.getState();
    const below = stack?.routes[stack.index - 1];
    const isTakenUpAgain = hasPiece(state) && stack?.routes[stack.index]?.name.startsWith('quote/measures');
    const holdsPieces = state.savedPieces.length > 0 || isTakenUpAgain;
    if (!holdsPieces || (below && below.name !== '(tabs)')) return false;
    askToLeave();
    return true;
  };
}
