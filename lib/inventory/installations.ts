/*
 * Creates the installation that belongs to a finished work order and applies changes to it within
 * the inventory state. The changing functions pass the state, an identifier, a time and a small
 * function to changeInstallation, which finds the installation, merges the fields that the
 * function returns and stamps both records. The state handed in is not altered: a new one is
 * returned, or an error is thrown before anything is built. Files are not touched here, as photos
 * and signatures are held as addresses only.
 */
import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';
import type { Installation, InstallationStatus, InventoryState, WorkOrder } from './types';

/** The fitting of a finished order, still without a date. */
export const newInstallation = (order: WorkOrder, createdAt: string): Installation => ({
  id: `installation:${order.id}`,
  workOrderId: order.id,
  quotationId: order.quotationId,
  ...(order.projectId !== undefined && { projectId: order.projectId }),
  clientName: order.clientName,
  status: 'pending',
  scheduledAt: '',
  responsible: '',
  address: order.address || '',
  note: '',
  checklist: [],
  photoUris: [],
  signedBy: '',
  createdAt,
  updatedAt: createdAt,
});

/** Nothing more is done at the site, so nothing can be missing there. */
export const hasEnded = ({ status }: Pick<Installation, 'status'>): boolean =>
  status === 'installed' || status === 'cancelled';

/** Gives every finished order its installation: orders from another device come without one. */
export function ensureInstallationsForCompletedOrders(
  state: InventoryState,
  createdAt: string = isoNow(),
): InventoryState {
  // Installations are matched by the order that they belong to, not by their own identifier.
  const known = new Set(state.installations.map((installation) => installation.workOrderId));
  const waiting = state.workOrders.filter(({ id, status }) => status === 'completed' && !known.has(id));
  // Returning the same object leaves updatedAt alone and lets a caller see by identity that
  // nothing changed.
  if (waiting.length === 0) return state;
  const added = waiting.map((order) => newInstallation(order, createdAt));
  return { ...state, updatedAt: createdAt, installations: [...state.installations, ...added] };
}

/**
 * The fields that are typed in freely; status, tasks, photos and signature have functions of their
 * own.
 */
export type InstallationDetails = Pick<Installation, 'scheduledAt' | 'responsible' | 'address' | 'note'>;

/** Fields that are missing stay as they are; an empty text clears its field. */
export function updateInstallationDetails(
  state: InventoryState,
  id: string,
  details: Partial<InstallationDetails>,
  updatedAt: string = isoNow(),
): InventoryState {
  // The operator must be ?? and not ||: a blank text such as " " trims to "", which has to replace
  // the old value, while only undefined falls back to it.
  return changeInstallation(state, id, updatedAt, (installation) => ({
    scheduledAt: details.scheduledAt?.trim() ?? installation.scheduledAt,
    responsible: details.responsible?.trim() ?? installation.responsible,
    address: details.address?.trim() ?? installation.address,
    note: details.note?.trim() ?? installation.note,
  }));
}

/** Which step may follow which is for the screen to say. */
export function setInstallationStatus(
  state: InventoryState,
  id: string,
  status: InstallationStatus,
  updatedAt: string = isoNow(),
): InventoryState {
  // The time of an earlier status is not removed. An installation that is installed and then
  // cancelled carries both installedAt and cancelledAt.
  return changeInstallation(state, id, updatedAt, () => ({
    status,
    ...(status === 'installed' && { installedAt: updatedAt }),
    ...(status === 'cancelled' && { cancelledAt: updatedAt }),
  }));
}

/**
 * Appends an open task at the end of the list. Its label is trimmed before it is checked, so "
 * Sellar " is stored as "Sellar" and a label of spaces is refused.
 */
export function addInstallationChecklistItem(
  state: InventoryState,
  id: string,
  label: string,
  updatedAt: string = isoNow(),
): InventoryState {
  return changeInstallation(state, id, updatedAt, ({ checklist }) => {
    const task = { id: `check:${id}:${updatedAt}`, label: label.trim(), completed: false };
    if (!task.label) throw new Error('La tarea del checklist es obligatoria.');
    return { checklist: [...checklist, task] };
  });
}

/**
 * Flips one task between open and done; the others keep their objects and their order. An unknown
 * itemId changes no task, though the times of the installation and the state still move on.
 */
export function toggleInstallationChecklistItem(
  state: InventoryState,
  id: string,
  itemId: string,
  updatedAt: string = isoNow(),
): InventoryState {
  return changeInstallation(state, id, updatedAt, ({ checklist }) => ({
    checklist: checklist.map((task) => {
      if (task.id !== itemId) return task;
      // The old completion time is taken out first, so an open task has no completedAt at all and
      // a task done again gets the new time.
      const { completedAt: _, ...open } = task;
      return task.completed ? { ...open, completed: false } : { ...open, completed: true, completedAt: updatedAt };
    }),
  }));
}

/**
 * Removing a task that is not there raises no error.
 */
export function removeInstallationChecklistItem(
  state: InventoryState,
  id: string,
  itemId: string,
  updatedAt: string = isoNow(),
): InventoryState {
  return changeInstallation(state, id, updatedAt, ({ checklist }) => ({
    checklist: checklist.filter((task) => task.id !== itemId),
  }));
}

export function addInstallationPhoto(
  state: InventoryState,
  id: string,
  photoUri: string,
  updatedAt: string = isoNow(),
): InventoryState {
  return changeInstallation(state, id, updatedAt, ({ photoUris }) => {
    // Trimming serves this check only; the address is stored exactly as it was given, and removal
    // needs that same text to find it.
    if (!photoUri.trim()) throw new Error('La fotografía no es válida.');
    return { photoUris: [...photoUris, photoUri] };
  });
}

/** The file stays. */
export function removeInstallationPhoto(
  state: InventoryState,
  id: string,
  photoUri: string,
  updatedAt: string = isoNow(),
): InventoryState {
  // Drops every entry with this address, so a photo that was added twice disappears altogether.
  return changeInstallation(state, id, updatedAt, ({ photoUris }) => ({
    photoUris: photoUris.filter((uri) => uri !== photoUri),
  }));
}

/** The client's signature under the finished work; a later one takes its place. */
export function saveInstallationSignature(
  state: InventoryState,
  id: string,
  signatureUri: string,
  signedBy: string,
  signedAt: string = isoNow(),
): InventoryState {
  return changeInstallation(state, id, signedAt, () => {
    // Both are required together, so a refused call leaves an earlier signature in place.
    if (!signatureUri.trim() || !signedBy.trim()) throw new Error('La firma y el nombre del cliente son obligatorios.');
    return { signatureUri, signedBy: signedBy.trim(), signedAt };
  });
}

/**
 * The single way in for changes to an existing installation. The callback returns just the fields
 * that differ and may throw to refuse the change.
 */
function changeInstallation(
  state: InventoryState,
  id: string,
  updatedAt: string,
  change: (installation: Installation) => Partial<Installation>,
): InventoryState {
  const installation = state.installations.find((each) => each.id === id);
  if (!installation) throw new Error('La instalación no existe.');
  // The time is spread last, so the callback cannot override it, and what it leaves out is kept
  // from the old installation.
  const changed = { ...installation, ...change(installation), updatedAt };
  return {
    ...state,
    updatedAt,
    installations: withEntry(state.installations, installation, changed),
  };
}
