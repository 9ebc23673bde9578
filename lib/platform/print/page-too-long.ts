/** The page can't be printed whole. */
export class PageTooLongError extends Error {
  override name = 'PageTooLongError';
}
