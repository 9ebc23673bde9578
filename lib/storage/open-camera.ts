import { clock } from '@/lib/platform/clock';
import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { parseJson } from './parse-json';

/** For whom the camera is open: the screen's record, and what of it the photo is for. */
export interface PhotoTarget {
  /** As "survey:" and the project's id. */
  place: string;
  item: string;
}

interface OpenCamera extends PhotoTarget {
  /** Milliseconds. */
  since: number;
}

const KEY = '@tolvarinesca_open_camera_v1';

/** Android ends apps behind the camera: what is noted here tells the next start whose photo is missing. */
export const noteOpenCamera = (target: PhotoTarget): Promise<void> =>
  keyValueStore.set(KEY, JSON.stringify({ ...target, since: clock.now().getTime() } satisfies OpenCamera));

export const forgetOpenCamera = (): Promise<void> => keyValueStore.remove(KEY);

/** The camera that was open for the place when the app ended. */
export async function leftOpenCamera(place: string): Promise<OpenCamera | null> {
  const note = parseJson((await keyValueStore.get(KEY)) ?? '');
  const isFor = isRecord(note) && note.place === place && typeof note.item === 'string';
  return isFor && typeof note.since === 'number' ? { place, item: String(note.item), since: note.since } : null;
}
