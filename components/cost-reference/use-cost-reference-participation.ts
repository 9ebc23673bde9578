import { useEffect, useState } from 'react';
import { rpc } from '@/components/providers/rpc';
import { decideParticipation } from '@/lib/cost-reference/decisions';
import { followParticipation, NOTHING_HELD } from '@/lib/cost-reference/held-participation';
import { COST_REFERENCE_NOTICE_VERSION } from '@/lib/cost-reference/notice';
import type { CostReferenceParticipation } from '@/lib/cost-reference/types';

type Participation = CostReferenceParticipation['participation'];

export interface CostReferenceParticipationValue {
  /** Whether this device can take part at all: its id has been read. */
  available: boolean;
  loading: boolean;
  participation: Participation | 'unanswered';
  status: CostReferenceParticipation | null;
  /** Whether the notice of this version still waits for an answer. */
  needsDecision: boolean;
  /** Rejects with what the user is to read. Only an acceptance has a state. */
  decide: (participation: Participation, stateCode: string | null) => Promise<void>;
  deciding: boolean;
}

/** What the workshop has decided about sharing its costs, and how it decides anew. All who use it agree. */
export function useCostReferenceParticipation(): CostReferenceParticipationValue {
  const { client } = rpc.useUtils();
  const [{ participantId, decision }, setHeld] = useState(NOTHING_HELD);
  const [deciding, setDeciding] = useState(false);
  useEffect(() => followParticipation(setHeld), []);

  async function decide(participation: Participation, stateCode: string | null) {
    if (participantId === null) return;
    setDeciding(true);
    try {
      await decideParticipation(participantId, participation, stateCode, (input) =>
        client.costReferences.nativeDecide.mutate(input),
      );
    } finally {
      setDeciding(false);
    }
  }

  return {
    available: participantId !== null,
    loading: participantId === null,
    participation: decision?.participation ?? 'unanswered',
    status: decision,
    needsDecision: decision?.noticeVersion !== COST_REFERENCE_NOTICE_VERSION,
    decide,
    deciding,
  };
}
