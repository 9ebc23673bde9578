export interface BackButton {
  /**
   * The listener added last hears the press first; true takes the press. Gives the function that removes it.
   * Screens use the `useBackButton` hook of the kit, which listens only while the screen has the focus.
   */
  listen(listener: () => boolean): () => void;
}
