/** Why lines can't be read or stored, in words for the user. */
export class CustomLinesStorageError extends Error {
  override name = 'CustomLinesStorageError';
}
