import { initTRPC, TRPCError } from '@trpc/server';
import superjson from 'superjson';
import type { ServerProcedures } from '@/lib/account/server-procedures';
import type { AccountUser, MinimumVersionQuery } from '@/lib/account/types';
import type { CostReferenceDecision, CostReferenceSubmission } from '@/lib/cost-reference/types';
import type { ServerState } from './state';

const { router, procedure } = initTRPC.context<object>().create({ transformer: superjson });

/** Takes the input as the app sent it. */
const as =
  <T>() =>
  (input: unknown) =>
    input as T;

/** The procedures for one request: who sent it is null when nobody is signed in. */
export function proceduresFor(user: AccountUser | null, state: ServerState) {
  const forUsers = procedure.use(({ next }) => {
    if (!user) throw new TRPCError({ code: 'UNAUTHORIZED', message: 'Inicia sesión.' });
    return next();
  });
  return router({
    release: router({
      minimumVersion: procedure.input(as<MinimumVersionQuery>()).query(() => state.minimumVersion),
    }),
    account: router({
      globalDeletionStatus: forUsers.query(() => state.deletion),
      requestGlobalDeletion: forUsers.input(as<{ confirmationPhrase: string }>()).mutation(({ input }) => {
        if (input.confirmationPhrase.trim().toUpperCase() !== 'ELIMINAR MI CUENTA') {
          throw new TRPCError({ code: 'BAD_REQUEST', message: 'La frase no coincide.' });
        }
        state.deletion = { request: { statusLabel: 'Preparada', canCancel: true } };
      }),
      cancelGlobalDeletion: forUsers.mutation(() => {
        state.deletion = { request: null };
      }),
    }),
    costReferences: router({
      nativeDecide: procedure.input(as<CostReferenceDecision>()).mutation(({ input }) => {
        state.costReferences.decisions.push(input);
        const now = new Date();
        const accepted = input.decision.participation === 'accepted';
        return { ...input.decision, acceptedAt: accepted ? now : null, withdrawnAt: accepted ? null : now };
      }),
      nativeSubmit: procedure.input(as<CostReferenceSubmission>()).mutation(({ input }) => {
        state.costReferences.submissions.push(input);
      }),
    }),
  }) satisfies ServerProcedures;
}
