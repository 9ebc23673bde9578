/**
 * A change of one record within the line. It gets the record as it is now, which can be newer than the one on the screen,
 * and answers the very same one when nothing changes: the line then stays offered in quotations.
 */
export type Edit<Value> = (latest: Value) => Value;

export type Change<Value> = (edit: Edit<Value>) => void;
