/** The browser's own database holds what Android keeps in its key-value store and in files. */
const NAME = 'workshop';
const VERSION = 1;
const TABLES = ['texts', 'files'] as const;

type Table = (typeof TABLES)[number];

let opening: Promise<IDBDatabase> | null = null;

function open(): Promise<IDBDatabase> {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(NAME, VERSION);
    request.addEventListener('upgradeneeded', () => TABLES.forEach((table) => request.result.createObjectStore(table)));
    request.addEventListener('error', () => reject(request.error));
    request.addEventListener('success', () => {
      const database = request.result;
      const forget = () => (opening = null);
      database.addEventListener('close', forget);
      // Another tab wants to change or delete the database; holding on would block it for ever.
      database.addEventListener('versionchange', () => {
        database.close();
        forget();
      });
      resolve(database);
    });
  }).catch((error: unknown) => {
    opening = null;
    throw error;
  });
  return opening;
}

let asked = false;

/** Without this a browser short of space may throw the workshop's only copy of its quotations away. */
function askToKeep() {
  if (asked) return;
  asked = true;
  navigator.storage?.persist?.().catch(() => undefined);
}

/** Resolves with the request's answer, for a change only when it is on disk. */
async function run<T>(table: Table, mode: IDBTransactionMode, act: (store: IDBObjectStore) => IDBRequest<T>) {
  const database = await open();
  const transaction = database.transaction(table, mode, { durability: 'strict' });
  const request = act(transaction.objectStore(table));
  // Safari keeps a page that is left as it stands. A transaction still open there would hold up every later page.
  transaction.commit();
  // Chromium gives a long text only after the end, and Safari completes a transaction whose request failed.
  const [answer] = await Promise.all([answerOf(request), endOf(transaction)]);
  return answer;
}

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error));
  });

const endOf = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.addEventListener('complete', () => resolve());
    transaction.addEventListener('abort', () => reject(transaction.error));
  });

/** Tried twice: after a change that didn't fit any more, Firefox refuses the next one too, unless it deletes. */
async function change<T>(table: Table, act: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  try {
    return await run(table, 'readwrite', act);
  } catch (reason) {
    return run(table, 'readwrite', act).catch(() => {
      throw reason;
    });
  }
}

export function browserTable<Value>(table: Table) {
  return {
    get: (key: string) => run<Value | undefined>(table, 'readonly', (store) => store.get(key)),
    async set(key: string, value: Value) {
      askToKeep();
      await change(table, (store) => store.put(value, key));
    },
    /** One key, or all keys of a range. */
    remove: (keys: string | IDBKeyRange) => change(table, (store) => store.delete(keys)),
    keys: (range: IDBKeyRange) => run(table, 'readonly', (store) => store.getAllKeys(range)),
  };
}
