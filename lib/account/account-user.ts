import { isoNow } from '@/lib/records/iso-now';
import type { AccountUser } from './types';

/** The user of an answer. What else the answer holds is not kept on the device. */
export function accountUserOf(received: AccountUser, now = isoNow()): AccountUser {
  const { id, openId, googleSubject = null, name, email, loginMethod, lastSignedIn } = received;
  const signedInAt = new Date(lastSignedIn || Number.NaN);
  return {
    id,
    openId,
    googleSubject,
    name,
    email,
    loginMethod,
    lastSignedIn: Number.isNaN(signedInAt.getTime()) ? now : signedInAt.toISOString(),
  };
}
