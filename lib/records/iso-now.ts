import { clock } from '@/lib/platform/clock';

/** The time that stored records are stamped with. */
export const isoNow = (): string => clock.now().toISOString();
