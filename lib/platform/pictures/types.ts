export interface Picture {
  /** A file in the cache folder. */
  uri: string;
  width: number;
  height: number;
  /** The file's data without a "data:" prefix, when it was asked for. JPEG, but a PNG stays one. */
  base64?: string;
}

export interface PictureOptions {
  /** JPEG quality from 0 to 1. */
  quality?: number;
  base64?: boolean;
  /** Lets the user cut a square out of the picture; the browser takes its middle. Not together with `several`. */
  square?: boolean;
  /** Longest side in pixels; a smaller picture stays as it is. */
  longestSide?: number;
}

export interface Pictures {
  /** Whether the camera may be used, after asking where needed. */
  askForCamera(): Promise<boolean>;
  /** Null when cancelled. */
  take(options?: PictureOptions): Promise<Picture | null>;
  /**
   * The newest photo that the camera has left since then (in milliseconds), as it does when the system ends the app
   * behind it; null when there is none.
   */
  takeLost(since: number, options?: PictureOptions): Promise<Picture | null>;
  /** Empty when cancelled. */
  pick(options?: PictureOptions & { several?: boolean }): Promise<Picture[]>;
  /** A smaller copy of a picture file. */
  shrink(uri: string, options: { longestSide: number; quality?: number; base64?: boolean }): Promise<Picture>;
}
