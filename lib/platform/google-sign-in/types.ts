export interface GoogleSignInOptions {
  /** The server's client id: the token is issued for it. */
  webClientId: string;
  /** Forgets the account of the last time, so that the user picks one again. */
  chooseAgain: boolean;
}

/** Google's own sign-in on a device. A browser goes to Google's page instead. */
export interface GoogleSignIn {
  /** Lets the user choose an account. Null when they don't; Google may also sign in and give no token. */
  signIn(options: GoogleSignInOptions): Promise<{ idToken: string | null } | null>;
  signOut(): Promise<void>;
}
