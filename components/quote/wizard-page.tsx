import { useNavigation } from 'expo-router';
import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { useQuote } from '@/components/providers/quote-provider';
import { ScrollPage } from '@/components/ui/scroll-page';
import { useBackButton } from '@/components/ui/use-back-button';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { forgetUnfinished, isUnfinished } from '@/lib/quote/unfinished-quotation';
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
 * The first step stands right on the screen from which the piece was begun or, after the end of the app, taken up again.
 * Going back there would put saved pieces, and what the summary showed, out of reach: the history lets go of a quotation
 * that it reopened. So both back buttons ask first.
 */
function useKeepPieces(): () => boolean {
  const { state } = useQuote();
  const navigation = useNavigation();
  const askToLeave = useLeaveDialog();
  const below = () => {
    const stack = navigation.getState();
    return stack?.routes[stack.index - 1]?.name ?? '(tabs)';
  };
  const askToDropChanges = useLeaveQuestion(() => below() === 'history' && isUnfinished(state), {
    onGiveUp: () => void forgetUnfinished(),
  });
  return () => {
    if (below() !== '(tabs)') return askToDropChanges();
    if (state.savedPieces.length === 0 && !isUnfinished(state)) return false;
    askToLeave();
    return true;
  };
}
