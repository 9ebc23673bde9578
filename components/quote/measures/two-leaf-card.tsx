/*
 * Lets the user choose how the two leaves of a window move, and explains the vertical kind as soon
 * as it is picked. The choice belongs to the parent, while whether the advice is open is kept
 * here.
 */
import { useState } from 'react';
import { Chips } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import type { TwoLeafConfig } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { SashWindowAdvice } from './sash-window-advice';

interface TwoLeafCardProps {
  value: TwoLeafConfig;
  /** Whether the leaves may also move up and down. */
  canBeSash: boolean;
  onChange: (value: TwoLeafConfig) => void;
}

export function TwoLeafCard({ value, canBeSash, onChange }: TwoLeafCardProps) {
  // Starts closed, so a piece that already has 'guillotina' opens without the advice; only a
  // choice made here brings it up.
  const [adviceOpen, setAdviceOpen] = useState(false);
  const options: { value: TwoLeafConfig; label: string; spokenLabel?: string }[] = [
    { value: 'fija_corrediza', label: uiText('Fija + Corrediza') },
    { value: 'dos_corredizas', label: uiText('2 Corredizas') },
  ];
  // The list is made anew on each render, so the push can't add the option twice.
  if (canBeSash) {
    options.push({
      value: 'guillotina',
      label: 'Apertura de guillotina',
      spokenLabel: 'Apertura de guillotina: fijo arriba y hoja corrediza inferior',
    });
  }
  // The parent is told first and needs no answer from the dialog: the choice stands however the
  // advice is closed. Choosing another kind sets the advice to closed.
  const choose = (chosen: TwoLeafConfig) => {
    onChange(chosen);
    setAdviceOpen(chosen === 'guillotina');
  };
  return (
    <SectionCard title={uiText('Tipo de 2 hojas')}>
      <Chips label={uiText('Tipo de 2 hojas')} options={options} value={value} onChange={choose} />
      <SashWindowAdvice visible={adviceOpen} onClose={() => setAdviceOpen(false)} />
    </SectionCard>
  );
}
