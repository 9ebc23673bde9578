import { isRecord } from './is-record';

/** Stored values of any kind, read as what should stand there: an empty one where something else does. */

export const readRecord = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

export const readList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export const readText = (value: unknown): string => (typeof value === 'string' ? value : '');
