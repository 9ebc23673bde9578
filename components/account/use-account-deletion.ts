import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { rpc } from '@/components/providers/rpc';
import { useAuth } from '@/components/providers/use-auth';
import { draftFor, EMPTY_DELETION_DRAFT, isConfirmed } from '@/lib/account/deletion-draft';
import { messageOf } from '@/lib/localization/error-text';

/** The deletion of the signed-in account: how far it has come, and what the user enters to ask for it. */
export function useAccountDeletion() {
  const { user, loading, refresh } = useAuth();
  // Above what the account reads take off the screen: what is typed outlasts a confirmation with Google.
  const [stored, setDraft] = useState(EMPTY_DELETION_DRAFT);
  const draft = draftFor(user, stored);
  if (draft !== stored) setDraft(draft);
  const change = (entered: Partial<typeof draft>) => setDraft((present) => ({ ...present, ...entered }));

  const { client } = rpc.useUtils();
  // One answer for each account, or one would see the other's request.
  const status = useQuery({
    queryKey: ['globalDeletionStatus', user?.id],
    queryFn: () => client.account.globalDeletionStatus.query(),
    enabled: user !== null,
    retry: 1,
  });

  /** Files or withdraws the request, then asks how it stands. */
  const call = async (procedure: () => Promise<unknown>, done: Partial<typeof draft> = {}) => {
    change({ error: '' });
    try {
      await procedure();
      change(done);
      await status.refetch();
    } catch (error) {
      change({ error: messageOf(error, 'No fue posible preparar la solicitud.') });
    }
  };

  return {
    loading,
    /** Whose account would be deleted; null while nobody is signed in. */
    user,
    readingStatus: status.isLoading,
    status: status.data ?? {},
    /** Then the form may stand there although a request is pending. */
    statusFailed: status.isError,
    readStatusAgain: () => status.refetch(),
    draft,
    change,
    canSubmit: isConfirmed(draft),
    request: () =>
      call(() => client.account.requestGlobalDeletion.mutate({ confirmationPhrase: draft.phrase }), {
        phrase: '',
        understood: false,
      }),
    cancel: () => call(() => client.account.cancelGlobalDeletion.mutate()),
    identified: async () => {
      // In another account by now, the error names it: that stays.
      setDraft((present) => (present.accountId === draft.accountId ? { ...present, error: '' } : present));
      await refresh();
      await status.refetch();
    },
  };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;
