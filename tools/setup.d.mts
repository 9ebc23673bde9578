/**
 * Gives typed importers the project folder's absolute path, trailing separator included.
 */
export const root: string;
