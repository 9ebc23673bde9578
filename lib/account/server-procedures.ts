/*
 * Describes the server's tRPC router as types alone, so the client's calls are checked at compile
 * time while nothing here runs. The nested keys are the path that a call sends, as
 * "organization.addMember": renaming one changes the request. No answer is checked against these
 * types at run time, so they have to be kept in step with the server by hand.
 */
import type { TRPCBuiltRouter, TRPCDefaultErrorShape, TRPCMutationProcedure, TRPCQueryProcedure } from '@trpc/server';
import type {
  CostReferenceDecision,
  CostReferenceDecisionAnswer,
  CostReferenceSubmission,
} from '@/lib/cost-reference/types';
import type {
  NewMember,
  OrganizationBranch,
  OrganizationMembership,
  OrganizationOverview,
  ScopeIds,
} from '@/lib/sync/types';
import type { GlobalDeletionStatus, MinimumVersionQuery, MinimumVersionStatus } from './types';

/**
 * Gives tRPC's procedure type the three fields it expects, so that the list below names input and
 * output only.
 */
type Query<Input, Output> = TRPCQueryProcedure<{ input: Input; output: Output; meta: object }>;
type Mutation<Input, Output> = TRPCMutationProcedure<{ input: Input; output: Output; meta: object }>;

/** The server lives elsewhere: this is what the app calls of it. Nobody reads an answer that is `unknown`. */
export type ServerProcedures = TRPCBuiltRouter<
  { ctx: object; meta: object; errorShape: TRPCDefaultErrorShape; transformer: true },
  {
    release: {
      minimumVersion: Query<MinimumVersionQuery, MinimumVersionStatus>;
    };
    account: {
      globalDeletionStatus: Query<void, GlobalDeletionStatus>;
      requestGlobalDeletion: Mutation<{ confirmationPhrase: string }, unknown>;
      cancelGlobalDeletion: Mutation<void, unknown>;
    };
    /**
     * Apart from list and create, these calls name the organization by its id in their input.
     */
    organization: {
      list: Query<void, OrganizationMembership[]>;
      branches: Query<{ organizationId: number }, OrganizationBranch[]>;
      overview: Query<{ organizationId: number }, OrganizationOverview>;
      members: Query<{ organizationId: number }, unknown>;
      create: Mutation<{ name: string }, ScopeIds>;
      createBranch: Mutation<{ organizationId: number; name: string }, { branchId: number }>;
      addMember: Mutation<NewMember, unknown>;
    };
    costReferences: {
      nativeDecide: Mutation<CostReferenceDecision, CostReferenceDecisionAnswer>;
      nativeSubmit: Mutation<CostReferenceSubmission, unknown>;
    };
  }
>;
