import { clock } from '@/lib/platform/clock';
import { randomTag } from '@/lib/records/random-tag';

/** The id of what the user adds: "lot:1798790400000:4k1x9z". */
export const entityId = (prefix: 'lot' | 'movement' | 'manual' | 'link'): string =>
  `${prefix}:${clock.now().getTime()}:${randomTag()}`;
