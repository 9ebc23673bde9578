import type { AccountUser } from './types';

export const DELETION_CONFIRMATION_PHRASE = 'ELIMINAR MI CUENTA';

/** What the user has entered so far to ask for the deletion of one account. */
export interface DeletionDraft {
  /** Whose deletion it is; null until someone is signed in. */
  accountId: AccountUser['id'] | null;
  phrase: string;
  understood: boolean;
  error: string;
}

export const EMPTY_DELETION_DRAFT: DeletionDraft = { accountId: null, phrase: '', understood: false, error: '' };

/**
 * The draft for whoever is signed in now. Confirming with Google can end in another account, which the next tap would
 * delete in every product: its owner starts anew, and is told.
 */
export function draftFor(user: AccountUser | null, draft: DeletionDraft): DeletionDraft {
  if (!user || user.id === draft.accountId) return draft;
  if (draft.accountId === null) return { ...draft, accountId: user.id };
  const account = user.email || user.name || 'otra cuenta';
  return {
    ...EMPTY_DELETION_DRAFT,
    accountId: user.id,
    error: `Ahora está abierta la sesión de ${account}. Revisa que sea la cuenta que deseas eliminar.`,
  };
}

export const isConfirmed = ({ phrase, understood }: DeletionDraft): boolean =>
  understood && phrase.trim().toLocaleUpperCase('es-MX') === DELETION_CONFIRMATION_PHRASE;
