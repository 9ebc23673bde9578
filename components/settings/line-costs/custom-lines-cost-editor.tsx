import type { ComponentType } from 'react';
import type { AluminumFinish } from '@/lib/settings/types';

interface CustomLinesCostEditorProps {
  finishes: readonly AluminumFinish[];
  /** The line whose card is open at first. */
  initialLineId?: string;
}

/** Will edit what the profiles and the hardware of the workshop's own lines cost. */
export const CustomLinesCostEditor: ComponentType<CustomLinesCostEditorProps> = () => null;
