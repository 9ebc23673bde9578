import type { GoogleSignIn, GoogleSignInOptions } from './types';

/** What a test sees and steers: what the user does when asked for an account, and what Google was asked. */
export const memoryGoogle: {
  signIn: (options: GoogleSignInOptions) => Promise<{ idToken: string | null } | null>;
  signOuts: number;
} = { signIn: async () => null, signOuts: 0 };

export const googleSignIn = {
  signIn: (options) => memoryGoogle.signIn(options),
  async signOut() {
    memoryGoogle.signOuts += 1;
  },
} satisfies GoogleSignIn;
