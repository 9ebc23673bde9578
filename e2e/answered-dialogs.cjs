// The dialogs of a first start lie over the home screen until they are answered. Walks and benches begin with these
// answers, or the first dialog stops them all. Playwright loads the walks as CommonJS, so this file is that too.

/** What the app itself stores with each answer, by the key under which it does. */
const ANSWERED_DIALOGS = {
  '@tolvarinesca_erp_android_welcome_v1': 'done',
  '@tolvarinesca_google_account_notice_2026_09': '2026-09-google-account-v1',
  '@tolvarinesca_cost_reference_participation_v1': JSON.stringify({
    participation: 'declined',
    stateCode: null,
    noticeVersion: '2026-09-17-v1',
    acceptedAt: null,
    withdrawnAt: null,
  }),
};

/**
 * The same as Playwright's `storageState`, for the app at an address. It makes the whole database, as the app does: one
 * that exists with a table less stays so. A dialog whose key is `leftOpen` still waits for its answer.
 */
function answeredStorage(origin, leftOpen = '') {
  const table = (name, records) => ({ name, autoIncrement: false, indexes: [], records });
  const answers = Object.entries(ANSWERED_DIALOGS).filter(([key]) => key !== leftOpen);
  const texts = answers.map(([key, value]) => ({ key, value }));
  const database = (...stores) => ({ name: 'workshop', version: 1, stores });
  const indexedDB = [
    database(table('texts', texts), table('files', [])),
    // Playwright closes its page before the records are stored for good, and on a busy machine they got lost: the first
    // dialog stopped a walk at its first page. This one it can only add once they are.
    database(table('texts', [{ key: 'stored', value: '' }])),
  ];
  return { cookies: [], origins: [{ origin, localStorage: [], indexedDB }] };
}

module.exports = { ANSWERED_DIALOGS, answeredStorage };
