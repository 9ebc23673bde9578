/*
 * Reads the projects anew whenever the history, the project, the current opening or the saved
 * pieces change, and counts what this quotation has not taken yet.
 */
import { useEffect, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { countPendingOpenings } from '@/lib/projects/quoted-openings';
import { loadProjects } from '@/lib/projects/store';

/** How many surveyed openings of the project are still to quote; null until they have been counted. */
export function usePendingOpenings(): number | null {
  const { history } = useApp();
  const { projectId, openingId, savedPieces } = useQuote().state;
  const [pendingOpeningsCount, setPendingOpeningsCount] = useState<number | null>(null);
  useEffect(() => {
    if (!projectId) return;
    // The cleanup clears this, so a slow read cannot overwrite the count of newer inputs.
    let awaited = true;
    // The opening of the current piece is added by hand, since it has its own place in the state
    // beside `savedPieces`.
    const taken = [openingId, ...savedPieces.map(({ pieza }) => pieza.openingId)];
    loadProjects().then(
      (projects) => {
        const project = projects.find(({ id }) => id === projectId);
        if (awaited) setPendingOpeningsCount(countPendingOpenings(project, taken, history));
      },
      // The last count stays.
      (error) => console.error('Could not read the projects:', error),
    );
    return () => {
      awaited = false;
    };
  }, [history, projectId, openingId, savedPieces]);
  // Hides a count left from an earlier project, which the effect does not clear.
  return projectId ? pendingOpeningsCount : null;
}
