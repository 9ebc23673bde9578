/**
 * Random identifiers and bytes; count is the length of the array.
 */
export interface RandomSource {
  uuid(): string;
  bytes(count: number): Uint8Array;
}
