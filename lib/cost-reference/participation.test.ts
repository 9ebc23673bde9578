/*
 * Plays the life of a workshop's participation against a server of mocks: its id, its decisions
 * and the sending of its prices. Decisions go through the real decision code into a key-value
 * store in memory, and the submissions are told of settings by an offer or an announced save.
 * Since the work runs in promises, a test waits for settled before it counts calls. Time stands
 * still unless a test moves it, which makes waits after failures exact.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { announcePersistedSettings } from '@/lib/app-state/persisted-settings';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { decideParticipation } from './decisions';
import {
  getCostReferenceParticipantId,
  getLocalCostReferenceParticipation,
  saveLocalCostReferenceParticipation,
} from './participation-store';
import { createSubmissions } from './submissions';
import type { CostReferenceDecision, CostReferenceDecisionAnswer, CostReferenceSubmission } from './types';

/**
 * Version and storage keys are written out rather than imported: a change to them in the code,
 * which would make devices forget their id or decision, fails here.
 */
const VERSION = '2026-09-17-v1';
const PARTICIPANT_KEY = '@tolvarinesca_cost_reference_participant_v1';
const PARTICIPATION_KEY = '@tolvarinesca_cost_reference_participation_v1';
const NOON = new Date('2027-01-01T12:00:00Z');

beforeEach(() => {
  memoryKeyValue.reset();
  // Only Date is replaced. The real setTimeout must go on working, or settled would never resolve.
  vi.useFakeTimers({ toFake: ['Date'], now: NOON });
  // Vitest runs a function that beforeEach returns once the test is over.
  return () => vi.useRealTimers();
});

/** Records what is decided and takes every list, until it is told otherwise. */
function startServer() {
  // Answers with Date objects, which the decision code has to turn into ISO texts before it stores
  // them.
  const decide = vi.fn(async ({ decision }: CostReferenceDecision): Promise<CostReferenceDecisionAnswer> => ({
    ...decision,
    acceptedAt: decision.participation === 'accepted' ? NOON : null,
    withdrawnAt: decision.participation === 'accepted' ? null : NOON,
  }));
  const submit = vi.fn<(submission: CostReferenceSubmission) => Promise<unknown>>(async () => undefined);
  return { decide, submit };
}

const offline = async () => {
  throw new Error('No hay respuesta.');
};

/** All that is under way in the memory of this process has ended. */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/**
 * One start of the app. A test that starts it again over the same store must close the former one
 * first, or both would hear the announced saves.
 */
async function startApp(server: ReturnType<typeof startServer>) {
  const submissions = createSubmissions(server);
  const close = submissions.follow();
  submissions.offer(DEFAULT_SETTINGS);
  await settled();
  return { close, moveOn: () => submissions.offer(DEFAULT_SETTINGS) };
}

/**
 * The state is passed for each decision; for a withdrawal the decision code replaces it with null.
 */
const decide = async (server: ReturnType<typeof startServer>, wanted: 'accepted' | 'declined' | 'withdrawn') =>
  decideParticipation(await getCostReferenceParticipantId(), wanted, 'MX-JAL', server.decide);

test('a device has one id, whoever asks first', async () => {
  // Asked at the same moment, with nothing stored: both must share the one pending read, or each
  // would create an id.
  const [one, other] = await Promise.all([getCostReferenceParticipantId(), getCostReferenceParticipantId()]);
  // The time in base 36, then two random tags of 16 characters.
  expect(one).toMatch(/^erp-[0-9a-z]+-[0-9a-z]{16}-[0-9a-z]{16}$/);
  expect([other, await getCostReferenceParticipantId(), memoryKeyValue.texts.get(PARTICIPANT_KEY)]).toEqual([
    one,
    one,
    one,
  ]);
  // 24 characters is the shortest id that is kept; one of 23 is replaced by a new one.
  memoryKeyValue.texts.set(PARTICIPANT_KEY, 'x'.repeat(24));
  expect(await getCostReferenceParticipantId()).toBe('x'.repeat(24));
  memoryKeyValue.texts.set(PARTICIPANT_KEY, 'x'.repeat(23));
  expect(await getCostReferenceParticipantId()).toMatch(/^erp-/);
});

// Besides texts that hold no record, "unanswered" is no decision that can be stored, and an
// acceptance without a notice version can't be matched to a notice.
test.each(['', '{', 'null', '{"participation":"unanswered","noticeVersion":"1"}', '{"participation":"accepted"}'])(
  'the stored text %j is no decision',
  async (text) => {
    memoryKeyValue.texts.set(PARTICIPATION_KEY, text);
    expect(await getLocalCostReferenceParticipation()).toBeNull();
  },
);

test('an acceptance is stored as the server confirms it; one that it refuses or misses fails', async () => {
  const server = startServer();
  await decide(server, 'accepted');
  expect(await getLocalCostReferenceParticipation()).toEqual({
    participation: 'accepted',
    stateCode: 'MX-JAL',
    noticeVersion: VERSION,
    acceptedAt: NOON.toISOString(),
    withdrawnAt: null,
  });
  const answer = { stateCode: null, acceptedAt: null, withdrawnAt: null };
  // "unanswered" fails before anything is saved, so the earlier acceptance stays.
  server.decide.mockResolvedValueOnce({ ...answer, participation: 'unanswered' });
  await expect(decide(server, 'accepted')).rejects.toThrow('No se pudo guardar la decisión de participación.');
  expect(await getLocalCostReferenceParticipation()).toMatchObject({ participation: 'accepted' });
  // A "declined" in answer to an acceptance is saved first and then reported as a failure: the
  // device ends up with what the server holds.
  server.decide.mockResolvedValueOnce({ ...answer, participation: 'declined' });
  await expect(decide(server, 'accepted')).rejects.toThrow('No se pudo guardar la decisión de participación.');
  expect(await getLocalCostReferenceParticipation()).toMatchObject({ participation: 'declined' });
});

test('a refusal stays on the device, and nothing is sent', async () => {
  const server = startServer();
  await startApp(server);
  await decide(server, 'declined');
  await settled();
  expect(await getLocalCostReferenceParticipation()).toMatchObject({ participation: 'declined', withdrawnAt: null });
  expect([server.decide.mock.calls, server.submit.mock.calls]).toEqual([[], []]);
});

// Two records are at work: the stored decision, which stops the sending, and the mark of an untold
// withdrawal, which outlives a restart.
test('a withdrawal without a connection holds at once, and each start tells the server until it has answered', async () => {
  const server = startServer();
  const { close } = await startApp(server);
  await decide(server, 'accepted');
  await settled();
  expect(server.submit).toHaveBeenCalledTimes(1);

  server.decide.mockImplementation(offline);
  // The user sees the connection's error, yet the decision is already stored, because leaving
  // comes before telling.
  await expect(decide(server, 'withdrawn')).rejects.toThrow('No hay respuesta.');
  expect(await getLocalCostReferenceParticipation()).toMatchObject({ participation: 'withdrawn' });
  // A changed price would be sent if the workshop still took part; the count at the end of the
  // test shows that it isn't.
  announcePersistedSettings({ ...DEFAULT_SETTINGS, precioClaro: 999 });
  close();
  // The next build asks again, and what this one has still to tell must not answer for the workshop.
  const older = { participation: 'withdrawn', stateCode: null, noticeVersion: 'older' } as const;
  await saveLocalCostReferenceParticipation({ ...older, acceptedAt: null, withdrawnAt: null });

  const withdrawals = () => server.decide.mock.calls.filter(([{ decision }]) => decision.participation === 'withdrawn');
  (await startApp(server)).close();
  // The first was the failed decision itself, the second the repetition at this start.
  expect(withdrawals()).toHaveLength(2);
  // The reset also clears the recorded calls, so the count below begins at zero.
  server.decide.mockReset().mockImplementation(startServer().decide);
  (await startApp(server)).close();
  // The start before this one got its answer and removed the mark, so this one has nothing to
  // tell.
  (await startApp(server)).close();
  expect(withdrawals()).toHaveLength(1);
  // Repeating a withdrawal must not write the stored decision, or the older notice version would
  // be lost.
  expect(await getLocalCostReferenceParticipation()).toMatchObject(older);
  expect(server.submit).toHaveBeenCalledTimes(1);
});

test('a withdrawal stands against an acceptance that the server answers later', async () => {
  const server = startServer();
  await decide(server, 'accepted');
  const { close } = await startApp(server);
  // Replaced once the server is asked; calling it before that would release nothing.
  let answer: () => void = () => undefined;
  server.decide.mockImplementationOnce(async ({ decision }) => {
    await new Promise<void>((resolve) => (answer = resolve));
    return { ...decision, acceptedAt: NOON, withdrawnAt: null };
  });
  const otherState = decide(server, 'accepted');
  // Lets the second acceptance reach the server, so that the withdrawal really comes while it
  // waits.
  await settled();
  // The held answer was set for one call; the withdrawal, which comes next, meets no connection.
  server.decide.mockImplementation(offline);
  // The withdrawal is stored at once, but its message to the server queues behind the acceptance
  // still under way.
  const ended = Promise.allSettled([otherState, decide(server, 'withdrawn')]);
  await settled();
  announcePersistedSettings({ ...DEFAULT_SETTINGS, precioClaro: 999 });
  answer();
  // The acceptance fails because the workshop left after it was asked, the withdrawal because the
  // server can't be reached.
  expect(await ended).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  await settled();
  close();
  expect(await getLocalCostReferenceParticipation()).toMatchObject({ participation: 'withdrawn' });
  expect(server.submit).toHaveBeenCalledTimes(1);

  server.decide.mockReset().mockImplementation(startServer().decide);
  (await startApp(server)).close();
  // The late acceptance failed before it could remove the mark, so the next start still tells the
  // withdrawal, and nothing else.
  expect(server.decide.mock.calls).toMatchObject([[{ decision: { participation: 'withdrawn' } }]]);
});

test('a withdrawal in another tab of the browser ends the sending in this one', async () => {
  const server = startServer();
  await decide(server, 'accepted');
  const { close } = await startApp(server);
  // Written straight into the store, as another tab would do it: no signal is emitted here, so
  // only reading the store again before sending can notice it.
  memoryKeyValue.texts.set(PARTICIPATION_KEY, JSON.stringify({ participation: 'withdrawn', noticeVersion: VERSION }));
  announcePersistedSettings({ ...DEFAULT_SETTINGS, precioClaro: 999 });
  await settled();
  close();
  expect(server.submit).toHaveBeenCalledTimes(1);
});

test('each start sends the prices once, and then each save that changes one', async () => {
  const server = startServer();
  await decide(server, 'accepted');
  const { close } = await startApp(server);
  expect(server.submit).toHaveBeenCalledTimes(1);
  // A save that leaves the prices as they were must not send the list again.
  announcePersistedSettings({ ...DEFAULT_SETTINGS, language: 'en' });
  await settled();
  expect(server.submit).toHaveBeenCalledTimes(1);

  // Two saves while the first list is on its way become one.
  let arrive: () => void = () => undefined;
  // Holds back the answer to the next list, the one with 210.
  server.submit.mockReturnValueOnce(new Promise<void>((resolve) => (arrive = resolve)));
  for (const precioTemplado of [210, 220, 230]) announcePersistedSettings({ ...DEFAULT_SETTINGS, precioTemplado });
  arrive();
  await settled();
  const tempered = ({ contributions }: CostReferenceSubmission) =>
    contributions.find(({ materialKey }) => materialKey.includes('templado'))?.amountMinor;
  // 20000 comes from the start. 210 goes out at once; 220 and 230 arrive while it is on its way,
  // and only the latest follows.
  expect(server.submit.mock.calls.map(([submission]) => tempered(submission))).toEqual([20000, 21000, 23000]);
  close();
});

test('after a failure the next attempt waits a minute, then two, never more than an hour', async () => {
  const server = startServer();
  await decide(server, 'accepted');
  server.submit.mockImplementation(offline);
  const { close, moveOn } = await startApp(server);
  const attemptsAfter = async (seconds: number) => {
    // Moving the date fires no timer; the offer that follows gives the submissions the occasion to
    // try again.
    vi.setSystemTime(Date.now() + seconds * 1000);
    moveOn();
    await settled();
    return server.submit.mock.calls.length;
  };
  // The attempt at the start is the first. At 59 seconds nothing happens, at 60 comes the second;
  // the wait then doubles, so 119 seconds are too few and 120 bring the third.
  expect([await attemptsAfter(59), await attemptsAfter(1), await attemptsAfter(119), await attemptsAfter(1)]).toEqual([
    1, 2, 2, 3,
  ]);
  // Doubling alone would ask for 64 minutes after the seventh failure; that an hour suffices for
  // the eighth attempt shows the limit.
  for (let failure = 4; failure <= 9; failure += 1) expect(await attemptsAfter(3600)).toBe(failure);
  server.submit.mockImplementation(async () => undefined);
  // The tenth attempt succeeds, and the same prices offered an hour later are not sent again.
  expect([await attemptsAfter(3600), await attemptsAfter(3600)]).toEqual([10, 10]);
  close();
});
