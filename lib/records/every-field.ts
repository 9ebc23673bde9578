/**
 * A record with each of its fields named, the optional ones too. What copies a record field by field returns this: else a
 * field that is added to the type compiles, and is lost with the next save.
 */
export type EveryField<T> = { [K in keyof Required<T>]: T[K] };
