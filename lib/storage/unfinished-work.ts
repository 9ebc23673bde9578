import { keyValueStore } from '@/lib/platform/key-value';
import { locks } from '@/lib/platform/locks';
import { isRecord } from '@/lib/records/is-record';
import { parseJson } from './parse-json';
import { serialChain } from './serial-chain';

export type UnfinishedWork = ReturnType<typeof unfinishedWork>;

/**
 * Work that was not saved when the app ended, for its next start. Of several tabs only the first has it, until it lets go
 * of it: the others would take up what is open there, and write over it. Failures are logged: the work itself goes on in
 * memory.
 */
export function unfinishedWork(key: string) {
  const inTurn = serialChain();
  const inFirstTab = <T>(task: () => Promise<T>): Promise<T | null> =>
    inTurn(async () => {
      try {
        return (await locks.keep(key)) ? await task() : null;
      } catch (error) {
        console.error('Error keeping unfinished work:', error);
        return null;
      }
    });
  return {
    store: async (work: unknown): Promise<void> =>
      void (await inFirstTab(() => keyValueStore.set(key, JSON.stringify(work)))),
    forget: async (): Promise<void> => void (await inFirstTab(() => keyValueStore.remove(key))),
    read: (): Promise<Record<string, unknown> | null> =>
      inFirstTab(async () => {
        const stored = parseJson(await keyValueStore.get(key));
        return isRecord(stored) ? stored : null;
      }),
    /** Whether this is the tab that has it. */
    isOurs: (): Promise<boolean> => inTurn(() => locks.keep(key)),
    letGo: (): Promise<void> => inTurn(async () => locks.letGo(key)),
  };
}
