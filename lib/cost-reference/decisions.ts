import { keyValueStore } from '@/lib/platform/key-value';
import { isoNow } from '@/lib/records/iso-now';
import { serialChain } from '@/lib/storage/serial-chain';
import { COST_REFERENCE_NOTICE_VERSION } from './notice';
import {
  getCostReferenceParticipantId,
  getLocalCostReferenceParticipation,
  saveLocalCostReferenceParticipation,
} from './participation-store';
import type { CostReferenceDecision, CostReferenceDecisionAnswer, CostReferenceParticipation } from './types';

export type TellServer = (decision: CostReferenceDecision) => Promise<CostReferenceDecisionAnswer>;

type Participation = CostReferenceParticipation['participation'];

/** Stands from a withdrawal until the server has answered a decision: there may be no connection when it is made. */
const UNTOLD_WITHDRAWAL_KEY = '@tolvarinesca_cost_reference_untold_withdrawal_v1';

/** The server hears of decisions in their order: a repeated withdrawal must not end the acceptance that follows it. */
const inTurn = serialChain();

/** How often the workshop has left since the start. */
let departures = 0;

/**
 * Records a decision. Who doesn't take part is left alone at once, whether or not the server can be told, and of a
 * refusal it never is; an acceptance counts once the server has confirmed it. Rejects with what the user is to read.
 */
export async function decideParticipation(
  participantId: string,
  participation: Participation,
  stateCode: string | null,
  tellServer: TellServer,
): Promise<void> {
  if (participation !== 'accepted') await leave(participation);
  if (participation === 'declined') return;
  const departuresBefore = departures;
  await inTurn(async () => {
    const answer = await tell(participantId, participation, stateCode, tellServer);
    // Who left while the server took its time has the last word: storing the acceptance would send prices again.
    if (participation === 'accepted' && departures > departuresBefore) throw notRecorded();
    await saveLocalCostReferenceParticipation(answer);
    await forgetWithdrawal();
    if (participation === 'accepted' && answer.participation !== 'accepted') throw notRecorded();
  });
}

async function leave(participation: 'declined' | 'withdrawn'): Promise<void> {
  departures += 1;
  const withdrawn = participation === 'withdrawn';
  if (withdrawn) await keyValueStore.set(UNTOLD_WITHDRAWAL_KEY, 'withdrawn');
  await saveLocalCostReferenceParticipation({
    participation,
    stateCode: null,
    noticeVersion: COST_REFERENCE_NOTICE_VERSION,
    acceptedAt: null,
    withdrawnAt: withdrawn ? isoNow() : null,
  });
}

/**
 * Tells the server of a withdrawal that it hasn't answered yet. The stored decision stays as it is: it may answer an
 * older notice, and the newer one is still to be asked.
 */
export const repeatWithdrawal = (tellServer: TellServer): Promise<void> =>
  inTurn(async () => {
    if ((await keyValueStore.get(UNTOLD_WITHDRAWAL_KEY)) === null) return;
    if ((await getLocalCostReferenceParticipation())?.participation === 'accepted') return;
    await tell(await getCostReferenceParticipantId(), 'withdrawn', null, tellServer);
    await forgetWithdrawal();
  });

/** Where it fails, the next start tells the server once more: that harms nobody. */
const forgetWithdrawal = () => keyValueStore.remove(UNTOLD_WITHDRAWAL_KEY).catch(() => undefined);

/** The decision as the server has recorded it. */
async function tell(
  participantId: string,
  participation: 'accepted' | 'withdrawn',
  stateCode: string | null,
  tellServer: TellServer,
): Promise<CostReferenceParticipation> {
  const noticeVersion = COST_REFERENCE_NOTICE_VERSION;
  const answer = await tellServer({
    participantId,
    decision: { participation, stateCode: participation === 'accepted' ? stateCode : null, noticeVersion },
  });
  const refused = participation === 'withdrawn' && answer.participation === 'accepted';
  if (answer.participation === 'unanswered' || refused) throw notRecorded();
  return {
    participation: answer.participation,
    stateCode: answer.stateCode,
    noticeVersion: answer.noticeVersion ?? noticeVersion,
    acceptedAt: toIsoText(answer.acceptedAt),
    withdrawnAt: toIsoText(answer.withdrawnAt),
  };
}

const notRecorded = () => new Error('No se pudo guardar la decisión de participación.');

const toIsoText = (time: Date | string | null): string | null => (time instanceof Date ? time.toISOString() : time);
