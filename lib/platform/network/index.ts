/*
 * Joins the change events with one question for the present state. An unknown state or a failed
 * question counts as offline.
 */
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import type { Network } from './types';

export const network = {
  watch(listener) {
    let told = false;
    // Removing the subscription doesn't stop the question; this keeps its late answer from an
    // ended listener.
    let ended = false;
    const tell = (connected: boolean | undefined) => {
      told = true;
      if (!ended) listener(connected === true);
    };
    const subscription = addNetworkStateListener((state) => tell(state.isConnected));
    getNetworkStateAsync().then(
      // A change that came in the meantime is newer than this answer.
      (state) => told || tell(state.isConnected),
      () => told || tell(false),
    );
    return () => {
      ended = true;
      subscription.remove();
    };
  },
} satisfies Network;
