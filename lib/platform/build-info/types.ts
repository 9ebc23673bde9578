export interface BuildInfo {
  /** As "1.4.0"; null where the build names none. */
  readonly version: string | null;
  /** Android's version code, a whole number that grows with every release; null elsewhere. */
  readonly versionCode: number | null;
  /** Settings that were fixed when the app was built. */
  readonly extras: Readonly<Record<string, unknown>>;
}
