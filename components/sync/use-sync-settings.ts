/*
 * Holds what the sync settings screen shows and does: the device's sync status, the typed drafts,
 * the running action and the last error. Each server call or export goes through `perform`, which
 * marks the action as busy, clears the old error and turns a failure into text. The chosen company
 * and branch live in `useOrganization`, fed with the preferences from the loaded status; after a
 * change here the matching queries are reloaded there.
 */
import { useEffect, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { rpc } from '@/components/providers/rpc';
import { useAuth } from '@/components/providers/use-auth';
import { messageOf } from '@/lib/localization/error-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { shareJsonFile } from '@/lib/storage/share-json-file';
import { loadLocalSyncStatus, type LocalSyncStatus } from '@/lib/sync/local-status';
import { exportSyncRecoveryJson } from '@/lib/sync/recovery-document';
import { runPeriodicSync } from '@/lib/sync/run';
import { noticeOfRun } from '@/lib/sync/run-notice';
import type { OrganizationRole } from '@/lib/sync/types';
import { useOrganization } from './use-organization';

type BusyAction = 'create-organization' | 'create-branch' | 'sync' | 'add-member' | 'backup';

/** What the user has entered so far. */
interface SyncDrafts {
  organizationName: string;
  branchName: string;
  memberEmail: string;
  memberRole: Exclude<OrganizationRole, 'owner'>;
  /** Where a new operator may work. */
  memberBranches: number[];
}

const NO_DRAFTS: SyncDrafts = {
  organizationName: '',
  branchName: '',
  memberEmail: '',
  memberRole: 'operator',
  memberBranches: [],
};

/**
 * Counted after trimming: " A " leaves one character and is refused, "AB" passes.
 */
const SHORTEST_NAME = 2;

/**
 * The company that shares its records: its branches and members, an exchange at once, and the recovery document.
 * Operations end without a word when what they need isn't entered, and tell of a failure in `error`.
 */
export function useSyncSettings() {
  // Whoever manages a company is signed in: the server is asked whether that still holds.
  useAuth();
  const { refreshHistory } = useApp();
  const [status, setStatus] = useState<LocalSyncStatus | null>(null);
  const [drafts, setDrafts] = useState(NO_DRAFTS);
  const [busyAction, setBusyAction] = useState<BusyAction | null>(null);
  const [error, setError] = useState<string | null>(null);
  // Until the status has loaded there are no preferences, so the hook starts with null and works
  // out its choice again on a later render.
  const organization = useOrganization(status?.preferences ?? null);
  const { organizationId, chooseOrganization, chooseBranch } = organization;
  const newOrganization = rpc.organization.create.useMutation();
  const newBranch = rpc.organization.createBranch.useMutation();
  const newMember = rpc.organization.addMember.useMutation();

  // Merges into the latest drafts, so text typed into another field while a request is under way
  // survives the clearing that follows it.
  const change = (changed: Partial<SyncDrafts>) => setDrafts((latest) => ({ ...latest, ...changed }));

  useEffect(() => void loadLocalSyncStatus().then(setStatus), []);

  // Catches whatever the task throws, so callers can await it without a handler of their own.
  // `finally` frees the busy mark after success and failure alike.
  async function perform(action: BusyAction, task: () => Promise<void>) {
    setBusyAction(action);
    setError(null);
    try {
      await task();
    } catch (failure) {
      setError(messageOf(failure, 'No fue posible completar la operación.'));
    } finally {
      setBusyAction(null);
    }
  }

  async function createOrganization() {
    const name = drafts.organizationName.trim();
    if (name.length < SHORTEST_NAME) return;
    await perform('create-organization', async () => {
      const created = await newOrganization.mutateAsync({ name });
      // Cleared only once the server has answered; after a failure the name is still there to send
      // again.
      change({ organizationName: '' });
      chooseOrganization(created.organizationId);
      // The branch must change along with the company: `useOrganization` puts a chosen branch
      // before the listed ones, so an earlier choice would otherwise stay in force under the new
      // company.
      chooseBranch(created.branchId);
      await organization.reloadMemberships();
    });
  }

  async function createBranch() {
    const name = drafts.branchName.trim();
    if (organizationId === null || name.length < SHORTEST_NAME) return;
    await perform('create-branch', async () => {
      const created = await newBranch.mutateAsync({ organizationId, name });
      change({ branchName: '' });
      chooseBranch(created.branchId);
      await Promise.all([organization.reloadBranches(), organization.reloadOverview()]);
    });
  }

  async function addMember() {
    const email = drafts.memberEmail.trim().toLowerCase();
    if (organizationId === null || !email.includes('@')) return;
    const role = drafts.memberRole;
    // Branches ticked before switching to another role are left out: only an operator is tied to
    // branches.
    const branchIds = role === 'operator' ? drafts.memberBranches : [];
    if (role === 'operator' && branchIds.length === 0) {
      // Set directly, as `perform` hasn't started: no action becomes busy and no request goes out.
      setError('Selecciona al menos una sucursal para el operador.');
      return;
    }
    await perform('add-member', async () => {
      await newMember.mutateAsync({ organizationId, email, role, branchIds });
      // The role is kept for the next member; only the address and the branches are emptied.
      change({ memberEmail: '', memberBranches: [] });
      await organization.reloadMembers();
    });
  }

  const syncNow = () =>
    perform('sync', async () => {
      const result = await runPeriodicSync('manual');
      // Read after the run, so that status, history and overview show its outcome. Without a
      // company the third entry is undefined, which `Promise.all` takes as already settled.
      await Promise.all([
        loadLocalSyncStatus().then(setStatus),
        refreshHistory(),
        organizationId === null ? undefined : organization.reloadOverview(),
      ]);
      const { title, message } = noticeOfRun(result);
      alerts.show(title, message);
    });

  const downloadRecoveryBackup = () => perform('backup', shareRecoveryDocument);

  return {
    status,
    organization,
    drafts,
    change,
    busyAction,
    error,
    createOrganization,
    createBranch,
    addMember,
    syncNow,
    downloadRecoveryBackup,
  };
}

async function shareRecoveryDocument(): Promise<void> {
  const text = await exportSyncRecoveryJson();
  // The first ten characters of the ISO text are year, month and day in UTC, which near midnight
  // can differ from the local day.
  const day = clock.now().toISOString().slice(0, 10);
  const name = `tolvarinesca-respaldo-sincronizacion-${day}.json`;
  if (!(await shareJsonFile(text, name, 'Respaldo de sincronización'))) {
    // Thrown so that `perform` reports it like other failures; a plain return would look like
    // success.
    throw new Error('Este dispositivo no permite compartir el archivo de respaldo.');
  }
}
