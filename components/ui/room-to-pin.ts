interface Room {
  /** Of the whole window, with the phone's status bar and buttons. */
  height: number;
  fontScale: number;
  top: number;
  bottom: number;
}

/** In lower windows, as of a phone on its side, what is pinned would cover the page under it. Larger letters need more. */
export const hasRoomToPin = ({ height, fontScale, top, bottom }: Room, leastHeight: number): boolean =>
  (height - top - bottom) / fontScale >= leastHeight;
