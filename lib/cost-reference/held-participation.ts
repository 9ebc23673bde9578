import {
  getCostReferenceParticipantId,
  getLocalCostReferenceParticipation,
  subscribeLocalCostReferenceParticipation,
} from './participation-store';
import type { CostReferenceParticipation } from './types';

export interface HeldParticipation {
  /** Null until it has been read, and for ever where it can't be: then nobody is asked and nothing is sent. */
  participantId: string | null;
  decision: CostReferenceParticipation | null;
}

export const NOTHING_HELD: HeldParticipation = { participantId: null, decision: null };

/** Shows id and decision once they are read, and each decision that follows, until the returned function is called. */
export function followParticipation(show: (held: HeldParticipation) => void): () => void {
  let held: HeldParticipation = NOTHING_HELD;
  let over = false;
  const hold = (change: Partial<HeldParticipation>) => {
    held = { ...held, ...change };
    if (!over) show(held);
  };
  const unsubscribe = subscribeLocalCostReferenceParticipation((decision) => hold({ decision }));
  void Promise.all([getCostReferenceParticipantId(), getLocalCostReferenceParticipation()]).then(
    // A decision that was made meanwhile is newer than the one that was read.
    ([participantId, stored]) => hold({ participantId, decision: held.decision ?? stored }),
    () => undefined,
  );
  return () => {
    over = true;
    unsubscribe();
  };
}
