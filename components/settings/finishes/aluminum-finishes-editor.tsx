import type { ComponentType } from 'react';
import type { AluminumFinish } from '@/lib/settings/types';

interface AluminumFinishesEditorProps {
  finishes: readonly AluminumFinish[];
  /** Stores the new list at once. Answers whether it is stored. */
  onChange: (finishes: AluminumFinish[]) => Promise<boolean>;
}

/** Will edit the finishes that the workshop offers. */
export const AluminumFinishesEditor: ComponentType<AluminumFinishesEditorProps> = () => null;
