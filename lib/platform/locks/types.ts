/** The browser can show the app in several tabs, which share what is stored. */
export interface Locks {
  /**
   * Runs the task once every earlier one of this name is done, in whatever tab. Gives what the task gives; a task that
   * fails fails its caller.
   */
  alone<T>(name: string, task: () => Promise<T>): Promise<T>;
  /**
   * Whether this tab has the name to itself. The first one that asks has it, until it lets go of it, or until its page is
   * closed or loaded again. The answer stays the same until then.
   */
  keep(name: string): Promise<boolean>;
  /** The next tab that asks has the name. */
  letGo(name: string): void;
}
