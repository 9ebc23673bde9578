import { useState } from 'react';
import { rpc } from '@/components/providers/rpc';
import { isGooglePlayDistribution } from '@/lib/account/distribution';
import type { SyncPreferences } from '@/lib/sync/types';

/**
 * The company and the branch that are being managed, with what the server knows of them. At first they are those for
 * which the device shares its records, else the first that the server names.
 */
export function useOrganization(preferences: SyncPreferences | null) {
  const [chosenOrganization, chooseOrganization] = useState<number | null>(null);
  const [chosenBranch, chooseBranch] = useState<number | null>(null);

  // Only asked when told to.
  const memberships = rpc.organization.list.useQuery(undefined, { enabled: false });
  const [first] = memberships.data ?? [];
  const organizationId = chosenOrganization ?? (first ? (preferences?.organizationId ?? first.organization.id) : null);

  const enabled = !isGooglePlayDistribution() && organizationId !== null;
  const input = { organizationId: organizationId ?? 0 };
  const branches = rpc.organization.branches.useQuery(input, { enabled });
  const overview = rpc.organization.overview.useQuery(input, { enabled });
  const isOwner = overview.data?.membership.role === 'owner';
  const members = rpc.organization.members.useQuery(input, { enabled: enabled && isOwner });

  const listed = branches.data?.map(({ id }) => id) ?? [];
  const branchId = chosenBranch ?? listed.find((id) => id === preferences?.branchId) ?? listed[0] ?? null;

  return {
    organizationId,
    branchId,
    chooseOrganization,
    chooseBranch,
    branches: listed,
    // A reload that fails leaves what was known.
    reloadMemberships: memberships.refetch,
    reloadBranches: branches.refetch,
    reloadOverview: overview.refetch,
    reloadMembers: members.refetch,
  };
}
