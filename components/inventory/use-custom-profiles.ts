import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { loadCustomLinesEnvelopeV2 } from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { buildCustomInventorySourceOptions } from '@/lib/inventory/custom-sources';
import { resolveLinkedMaterialId } from '@/lib/inventory/material-links';
import { buildOrderedSourceOptions } from '@/lib/inventory/ordered-sources';
import type { InventoryState } from '@/lib/inventory/types';

/** The profiles of the workshop's own lines, and what else its orders take of them: all need a material in stock. */
export function useCustomProfiles(record: InventoryState | null) {
  const { settings, history } = useApp();
  const [lines, setLines] = useState<readonly CustomLineDefinitionV2[]>([]);
  const [loadFailed, setLoadFailed] = useState(false);

  const reload = useCallback(async () => {
    try {
      setLines((await loadCustomLinesEnvelopeV2()).lines);
      setLoadFailed(false);
    } catch (error) {
      // Without them nothing can be linked; the stock is there all the same.
      console.error('Error loading the custom lines for the inventory:', error);
      setLoadFailed(true);
    }
  }, []);
  useFocusEffect(useCallback(() => void reload(), [reload]));

  const ofLines = useMemo(() => buildCustomInventorySourceOptions(lines, settings), [lines, settings]);
  const profiles = useMemo(() => {
    const known = new Set(ofLines.map(({ sourceKey }) => sourceKey));
    const ordered = record ? buildOrderedSourceOptions({ record, lines, history, settings }) : [];
    // First what somebody waits for: ten lines have hundreds of profiles.
    return [...ordered.filter(({ sourceKey }) => !known.has(sourceKey)), ...ofLines];
  }, [ofLines, record, lines, history, settings]);
  const pendingCount = useMemo(() => {
    if (record === null) return 0;
    return profiles.filter(({ source }) => resolveLinkedMaterialId(source, record.items, record.links) === null).length;
  }, [profiles, record]);

  return { profiles, pendingCount, loadFailed: loadFailed && lines.length === 0, reload };
}

export type CustomProfiles = ReturnType<typeof useCustomProfiles>;
