import { useRouter, type Href } from 'expo-router';
import { useLayoutEffect, useRef } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import type { SavedPieceData } from '@/lib/quote/types';

/**
 * Leaves the summary for a further piece. The current one joins the quotation when the screen is gone: until then it
 * would show an empty piece. The guard makes the first of several presses the only one.
 */
export function useNextPiece(): (current: SavedPieceData, route: Href) => void {
  const router = useRouter();
  const { commitPieceAndReset } = useQuote();
  const pendingCommitPiece = useRef<SavedPieceData | null>(null);
  const leaveGuard = useRef(false);

  useLayoutEffect(
    () => () => {
      if (pendingCommitPiece.current) commitPieceAndReset(pendingCommitPiece.current);
      pendingCommitPiece.current = null;
    },
    [commitPieceAndReset],
  );

  return (current, route) => {
    if (leaveGuard.current) return;
    leaveGuard.current = true;
    pendingCommitPiece.current = current;
    router.dismissTo('/');
    router.push(route);
  };
}
