import type { GlobalDeletionStatus, MinimumVersionStatus, AccountUser } from '@/lib/account/types';
import type { CostReferenceDecision, CostReferenceSubmission } from '@/lib/cost-reference/types';
import type { NewMember } from '@/lib/sync/types';

/** What the server knows. A test changes what its case needs, before or while the app runs. */
export interface ServerState {
  /** Whom a Google ID token stands for. */
  googleAccounts: Record<string, AccountUser>;
  /** Who is signed in, by session token. */
  sessions: Record<string, AccountUser>;
  /** Who has an older version must update. */
  minimumVersion: Omit<MinimumVersionStatus, 'updateRequired'>;
  deletion: GlobalDeletionStatus;
  costReferences: { decisions: CostReferenceDecision[]; submissions: CostReferenceSubmission[] };
  /** Those of whoever is signed in, who owns them. A branch's id is unique among all of them. */
  organizations: { id: number; name: string; branches: { id: number; name: string }[]; members: NewMember[] }[];
}

/** Owns a workshop; the server knows her account, which isn't linked to Google yet. */
export const ANA: AccountUser = {
  id: 7,
  openId: 'open-ana',
  googleSubject: null,
  name: 'Ana Torres',
  email: 'ana@taller.example',
  loginMethod: 'google',
  lastSignedIn: '2026-12-30T15:00:00.000Z',
};

/** Nobody is signed in, and the first release is still accepted. */
export const newServerState = (): ServerState => ({
  googleAccounts: { 'google-ana': { ...ANA } },
  sessions: {},
  minimumVersion: { minimumVersionCode: 1 },
  deletion: { request: null },
  costReferences: { decisions: [], submissions: [] },
  organizations: [],
});
