import type { GoogleSignIn } from './types';

/** Loaded when someone signs in or out: most never do. */
const load = async () => (await import('@react-native-google-signin/google-signin')).GoogleSignin;

export const googleSignIn = {
  async signIn({ webClientId, chooseAgain }) {
    const google = await load();
    google.configure({ webClientId, scopes: ['email', 'profile'] });
    await google.hasPlayServices({ showPlayServicesUpdateDialog: true });
    if (chooseAgain && google.hasPreviousSignIn()) await google.signOut().catch(() => undefined);
    const answer = await google.signIn();
    return answer.type === 'success' ? { idToken: answer.data.idToken } : null;
  },
  async signOut() {
    const google = await load();
    // After a restart nothing is configured yet, and then it refuses.
    google.configure();
    await google.signOut();
  },
} satisfies GoogleSignIn;
