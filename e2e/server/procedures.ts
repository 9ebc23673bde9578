/*
 * Answers the app's account, organization and cost reference calls from memory. proceduresFor
 * builds the router for one request, with the user who sent it and a state shared by the requests:
 * mutations change that state, and later queries read it. Inputs are taken as they come, typed but
 * not checked at run time. The closing satisfies holds the router to the type that the app's own
 * code uses.
 */
import { initTRPC, TRPCError } from '@trpc/server';
import superjson from 'superjson';
import type { ServerProcedures } from '@/lib/account/server-procedures';
import type { AccountUser, MinimumVersionQuery } from '@/lib/account/types';
import type { CostReferenceDecision, CostReferenceSubmission } from '@/lib/cost-reference/types';
import type { NewMember } from '@/lib/sync/types';
import type { ServerState } from './state';

/**
 * The client needs the same transformer. It also carries dates over the wire as dates, which the
 * cost reference answers rely on.
 */
const { router, procedure } = initTRPC.context<object>().create({ transformer: superjson });

/** Takes the input as the app sent it. */
const as =
  <T>() =>
  (input: unknown) =>
    input as T;

/** The procedures for one request: who sent it is null when nobody is signed in. */
export function proceduresFor(user: AccountUser | null, state: ServerState) {
  // The check runs with each call, before its procedure. Version and cost reference calls use the
  // plain procedure and are answered without a user.
  const forUsers = procedure.use(({ next }) => {
    if (!user) throw new TRPCError({ code: 'UNAUTHORIZED', message: 'Inicia sesión.' });
    return next();
  });
  return router({
    release: router({
      minimumVersion: procedure.input(as<MinimumVersionQuery>()).query(({ input }) => ({
        ...state.minimumVersion,
        updateRequired: input.versionCode < state.minimumVersion.minimumVersionCode,
      })),
    }),
    account: router({
      globalDeletionStatus: forUsers.query(() => state.deletion),
      requestGlobalDeletion: forUsers.input(as<{ confirmationPhrase: string }>()).mutation(({ input }) => {
        // Case and outer spaces do not matter: ' eliminar mi cuenta ' is accepted.
        if (input.confirmationPhrase.trim().toUpperCase() !== 'ELIMINAR MI CUENTA') {
          throw new TRPCError({ code: 'BAD_REQUEST', message: 'La frase no coincide.' });
        }
        state.deletion = { request: { statusLabel: 'Preparada', canCancel: true } };
      }),
      cancelGlobalDeletion: forUsers.mutation(() => {
        state.deletion = { request: null };
      }),
    }),
    organization: router({
      list: forUsers.query(() => state.organizations.map((organization) => ({ organization }))),
      branches: forUsers.input(as<Chosen>()).query(({ input }) => organizationOf(state, input).branches),
      overview: forUsers.input(as<Chosen>()).query(() => ({ membership: { role: 'owner' as const } })),
      members: forUsers.input(as<Chosen>()).query(({ input }) => organizationOf(state, input).members),
      create: forUsers.input(as<{ name: string }>()).mutation(({ input }) => {
        // Ids follow from the count: after two organizations the next is 3, and its first branch
        // is 30.
        const organizationId = state.organizations.length + 1;
        const branchId = organizationId * 10;
        const branches = [{ id: branchId, name: 'Principal' }];
        state.organizations.push({ id: organizationId, name: input.name, branches, members: [] });
        return { organizationId, branchId };
      }),
      createBranch: forUsers.input(as<Chosen & { name: string }>()).mutation(({ input }) => {
        const { id, branches } = organizationOf(state, input);
        // Goes on from the first branch: organization 3 with one branch gets 31 next.
        const branchId = id * 10 + branches.length;
        branches.push({ id: branchId, name: input.name });
        return { branchId };
      }),
      addMember: forUsers.input(as<NewMember>()).mutation(({ input }) => {
        organizationOf(state, input).members.push(input);
      }),
    }),
    costReferences: router({
      nativeDecide: procedure.input(as<CostReferenceDecision>()).mutation(({ input }) => {
        state.costReferences.decisions.push(input);
        const now = new Date();
        // Exactly one of the two times is set: acceptedAt for 'accepted', withdrawnAt for any
        // other answer.
        const accepted = input.decision.participation === 'accepted';
        return { ...input.decision, acceptedAt: accepted ? now : null, withdrawnAt: accepted ? null : now };
      }),
      nativeSubmit: procedure.input(as<CostReferenceSubmission>()).mutation(({ input }) => {
        state.costReferences.submissions.push(input);
      }),
    }),
  }) satisfies ServerProcedures;
}

/**
 * The part of an input that says which organization is meant.
 */
interface Chosen {
  organizationId: number;
}

/**
 * Returns the object held in the state, not a copy, so a branch or member pushed onto it is there
 * for the next request. An unknown id ends the call with NOT_FOUND.
 */
function organizationOf(state: ServerState, { organizationId }: Chosen) {
  const organization = state.organizations.find(({ id }) => id === organizationId);
  if (!organization) throw new TRPCError({ code: 'NOT_FOUND', message: 'La empresa ya no existe.' });
  return organization;
}
