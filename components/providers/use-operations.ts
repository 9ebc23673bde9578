import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { changeOperations, type OperationsChange } from '@/lib/app-state/change-operations';
import { buildStandardMaterialCatalog } from '@/lib/inventory/catalog';
import { currentInventoryState, loadInventoryState, subscribeInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import { subscribeSyncDataChanged } from '@/lib/sync/data-changes';
import { requestSyncNow } from '@/lib/sync/requests';
import { useApp } from './app-provider';

export interface Operations {
  /** Null until the first load. Then it follows every change, whoever makes it, and is the same object between two. */
  record: InventoryState | null;
  /** There is no record to show, as the first load failed. */
  loadFailed: boolean;
  /** Loads again, for the button of that message. Never rejects. */
  reload: () => Promise<void>;
  /** Runs an operation on the record as it is stored now. Rejects with a message for the user when it isn't stored. */
  change: (updater: OperationsChange) => Promise<InventoryState>;
}

/**
 * Stock, orders, purchases and payments, for the screens that show and change them. The record is read each time the
 * screen comes to the front, when the settings change its materials and when another device has changed it.
 */
export function useOperations(): Operations {
  const { settings, refreshHistory } = useApp();
  const record = useSyncExternalStore(subscribeInventoryState, currentInventoryState, currentInventoryState);
  const [failed, setFailed] = useState(false);

  const reload = useCallback(async () => {
    try {
      await loadInventoryState(buildStandardMaterialCatalog(settings));
      setFailed(false);
    } catch (error) {
      console.error('Error loading the operations record:', error);
      setFailed(true);
    }
  }, [settings]);

  useFocusEffect(
    useCallback(() => {
      requestSyncNow();
      void reload();
      void refreshHistory();
    }, [reload, refreshHistory]),
  );
  useEffect(() => subscribeSyncDataChanged(() => void reload()), [reload]);
  // Another tab may have made a job: one that the history doesn't know counts as over, and lacks nothing.
  useEffect(() => subscribeInventoryState(() => void refreshHistory()), [refreshHistory]);

  const change = useCallback((updater: OperationsChange) => changeOperations(settings, updater), [settings]);

  return { record, loadFailed: failed && record === null, reload, change };
}
