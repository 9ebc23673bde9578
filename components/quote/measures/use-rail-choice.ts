import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { normalizeHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import type { HorizontalProfile, HorizontalProfiles, ProductId, ProfileInches } from '@/lib/engine/types';

export type RailPosition = keyof HorizontalProfiles;

/** Profile names are the same in every language, and so is what they are chosen for. */
export const RAILS: readonly { position: RailPosition; label: string }[] = [
  { position: 'inferior', label: 'Perfil inferior' },
  { position: 'superior', label: 'Perfil superior' },
];

/**
 * The bottom and top rail of the leaves. A product starts with its usual ones, which show in the drawing; but rails
 * decide the cuts, so the user has to confirm each.
 */
export function useRailChoice(inches: ProfileInches, product: ProductId) {
  const { state } = useQuote();
  const [profiles, setProfiles] = useState(() =>
    normalizeHorizontalProfiles(state.horizontalProfiles, inches, product),
  );
  const [confirmed, setConfirmed] = useState({
    inferior: state.horizontalProfilesConfirmed,
    superior: state.horizontalProfilesConfirmed,
  });
  return {
    inches,
    product,
    profiles,
    confirmed,
    ready: confirmed.inferior && confirmed.superior,
    choose: (position: RailPosition, profile: HorizontalProfile) => {
      setProfiles((held) => ({ ...held, [position]: profile }));
      setConfirmed((held) => ({ ...held, [position]: true }));
    },
    /** Where the product changes on the same page. */
    askAgain: () => setConfirmed({ inferior: false, superior: false }),
  };
}

export type RailChoice = ReturnType<typeof useRailChoice>;
