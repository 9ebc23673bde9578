import { isRecord } from '@/lib/records/is-record';
import type { SyncEntityType, SyncOperationKind } from './types';

/** The server takes no longer text. */
const MOST_CHARACTERS = 2_000_000;

/** A record as it travels; null for a deletion. */
export function serializeSyncPayload(
  entityType: SyncEntityType,
  entityId: string,
  operation: SyncOperationKind,
  payload: unknown,
): string | null {
  if (operation === 'delete') return null;
  if (!isRecord(payload)) throw new Error('El registro sincronizado debe ser un objeto.');
  if (payload.id !== entityId) throw new Error(`La identidad de ${entityType} no coincide con el registro.`);
  const text = JSON.stringify(payload, withoutPhotos);
  if (text.length > MOST_CHARACTERS) throw new Error('El registro excede el tamaño máximo permitido.');
  return text;
}

/** Photos are files of this device: their addresses mean nothing on another one. */
const withoutPhotos = (field: string, value: unknown): unknown => (field === 'photoUris' ? [] : value);

/** The record in a text that came; null in none. Throws when it isn't JSON. */
export const parseSyncPayload = (text: string | null | undefined): unknown => (text ? JSON.parse(text) : null);
