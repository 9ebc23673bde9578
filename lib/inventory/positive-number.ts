import { ungrouped } from '@/lib/records/ungrouped';
import type { InventoryTrackingMode } from './types';

export const isPositive = (value: number | undefined): boolean => Number.isFinite(value) && Number(value) > 0;

/** The number in a typed text, with a comma or a point before its decimals; 0 when it is none above 0. */
export function parsePositive(typed: string): number {
  const value = Number(typed.replace(',', '.'));
  return isPositive(value) ? value : 0;
}

/** "1,000" or "1.000" screws are a thousand: of what is counted nobody takes thousandths. Half a bar can be taken. */
export const parseQuantity = (typed: string, trackingMode: InventoryTrackingMode): number =>
  parsePositive(trackingMode === 'units' ? ungrouped(typed.trim()) : typed);
