import { subscribeToPersistedSettings } from '@/lib/app-state/persisted-settings';
import { clock } from '@/lib/platform/clock';
import { rememberLast } from '@/lib/records/remember-last';
import { normalizeSettingsProfiles } from '@/lib/settings/normalize';
import type { AppSettings } from '@/lib/settings/types';
import { repeatWithdrawal, type TellServer } from './decisions';
import { extractCostReferenceContributions } from './extract-contributions';
import { followParticipation, NOTHING_HELD } from './held-participation';
import { COST_REFERENCE_NOTICE_VERSION } from './notice';
import { getLocalCostReferenceParticipation } from './participation-store';
import type { CostReferenceSubmission } from './types';

interface CostReferenceServer {
  decide: TellServer;
  submit: (submission: CostReferenceSubmission) => Promise<unknown>;
}

const FIRST_REST_MS = 60_000;
const LONGEST_REST_MS = 3_600_000;

/** Sends the saved prices of a workshop that takes part, at each start and whenever a save has changed them. */
export function createSubmissions(server: CostReferenceServer) {
  let saved: AppSettings | null = null;
  let held = NOTHING_HELD;
  let lastSent = '';
  let sending = false;
  let failures = 0;
  let restsUntil = 0;

  /** Some hundred kilobytes: made once for each saved record, and never for who doesn't take part. */
  const listOf = rememberLast((settings: AppSettings) => {
    // Saves are announced as the screens gave them; this is what was stored.
    const contributions = extractCostReferenceContributions(normalizeSettingsProfiles(settings));
    return { contributions, text: JSON.stringify(contributions) };
  });

  /** Called whenever something has changed on which a submission depends. */
  async function evaluate(): Promise<void> {
    const { participantId, decision } = held;
    const takesPart =
      decision?.participation === 'accepted' && decision.noticeVersion === COST_REFERENCE_NOTICE_VERSION;
    if (!saved || !participantId || !takesPart || sending || clock.now().getTime() < restsUntil) return;
    const { contributions, text } = listOf(saved);
    if (contributions.length === 0 || text === lastSent) return;
    sending = true;
    const sent = await submit({ participantId, contributions }).then(
      () => true,
      () => false,
    );
    sending = false;
    if (!sent) return rest();
    lastSent = text;
    failures = 0;
    // Prices may have been saved meanwhile.
    return evaluate();
  }

  async function submit(submission: CostReferenceSubmission): Promise<void> {
    // In the browser another tab may have withdrawn, which this one doesn't hear.
    const stored = await getLocalCostReferenceParticipation();
    if (stored?.participation !== 'accepted') throw new Error('The workshop has left.');
    await server.submit(submission);
  }

  /** Without a connection each attempt would only start the next one. */
  function rest(): void {
    restsUntil = clock.now().getTime() + Math.min(FIRST_REST_MS * 2 ** failures, LONGEST_REST_MS);
    failures += 1;
  }

  return {
    /**
     * Sends what is due, once the app has loaded. Only the first call's settings count: later ones do once they are
     * saved, not when a screen shows them.
     */
    offer(loaded: AppSettings): void {
      saved ??= loaded;
      void evaluate();
    },
    /** Follows decisions and saves until the returned function is called. */
    follow(): () => void {
      void repeatWithdrawal(server.decide).catch(() => undefined);
      const endSaves = subscribeToPersistedSettings((settings) => {
        // Before the first offer the settings of the start are still to come, and they hold this change.
        if (saved) saved = settings;
        void evaluate();
      });
      const endDecisions = followParticipation((now) => {
        held = now;
        void evaluate();
      });
      return () => {
        endSaves();
        endDecisions();
      };
    },
  };
}
