/** The signed-in user. An empty text counts as missing. */
export interface AccountUser {
  /** The server's identifier, passed on as it came. */
  id: string | number;
  /** Identifies the user at the sign-in service. */
  openId: string;
  /** Absent or null while no Google account is linked. */
  googleSubject?: string | null;
  name: string | null;
  email: string | null;
  /** How the user signed in, as the server names it. */
  loginMethod: string | null;
  /** ISO 8601. */
  lastSignedIn: string;
}

export interface AccountSession {
  sessionToken: string;
  user: AccountUser;
}

/** Through which channel this build reaches its users. */
export type BuildDistribution = 'play' | 'direct' | 'training';

export interface MinimumVersionQuery {
  product: 'erp';
  channel: BuildDistribution;
  versionCode: number;
}

/** Whether the server still accepts this build. */
export interface MinimumVersionStatus {
  updateRequired: boolean;
  updateUrl?: string | null;
  message?: string | null;
  minimumVersionName?: string | null;
  minimumVersionCode: number;
}

/** How far the deletion of the account has come, over every product that is linked to it. */
export interface GlobalDeletionStatus {
  request?: { statusLabel: string; canCancel: boolean } | null;
  /** The user has to sign in with Google once more before asking for the deletion. */
  requiresRecentGoogleReauthentication?: boolean;
}
