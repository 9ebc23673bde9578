export interface BuildInfo {
  /** As "1.4.0"; null where the build names none. */
  readonly version: string | null;
  /** Android's version code as the installed app tells it, a number that grows with every release; null elsewhere. */
  readonly installedVersionCode: string | null;
  /** The version code that the app was built with, as its configuration has it. */
  readonly configuredVersionCode: unknown;
  /** Addresses that begin with it and ":" open the app. */
  readonly scheme: string | null;
  /** Settings that were fixed when the app was built. */
  readonly extras: Readonly<Record<string, unknown>>;
}
