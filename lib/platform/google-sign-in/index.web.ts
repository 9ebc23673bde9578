/*
 * Gives the same null as a user who chooses no account; signing out does nothing.
 */
import type { GoogleSignIn } from './types';

export const googleSignIn = {
  signIn: async () => null,
  async signOut() {},
} satisfies GoogleSignIn;
