export interface Background {
  /**
   * Hears each time the app leaves the front, as for a call: the system may end it there without a further word. Gives
   * the function that removes the listener.
   */
  listen(listener: () => void): () => void;
  /** Hears each time the app is in front again, sometimes twice. Gives the function that removes the listener. */
  listenToReturn(listener: () => void): () => void;
}
