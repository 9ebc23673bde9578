export interface LaunchUrl {
  /** The address that started the app, or null when it was started plainly. */
  get(): Promise<string | null>;
}
