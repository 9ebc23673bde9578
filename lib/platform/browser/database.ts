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
  return new Promise<T>((resolve, reject) => {
    const transaction = database.transaction(table, mode, { durability: 'strict' });
    const request = act(transaction.objectStore(table));
    transaction.addEventListener('complete', () => resolve(request.result));
    transaction.addEventListener('abort', () => reject(transaction.error));
  });
}

export function browserTable<Value>(table: Table) {
  return {
    get: (key: string) => run<Value | undefined>(table, 'readonly', (store) => store.get(key)),
    async set(key: string, value: Value) {
      askToKeep();
      await run(table, 'readwrite', (store) => store.put(value, key));
    },
    /** One key, or all keys of a range. */
    remove: (keys: string | IDBKeyRange) => run(table, 'readwrite', (store) => store.delete(keys)),
    keys: (range: IDBKeyRange) => run(table, 'readonly', (store) => store.getAllKeys(range)),
  };
}
