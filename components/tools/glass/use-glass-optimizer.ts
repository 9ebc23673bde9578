/*
 * Keeps the whole state of the glass optimiser in one object and gives the screen the functions
 * that change it. Edits touch only the typed texts; a result stays as it was until the next
 * successful run or a clearing. A run reads the texts, then either shows an alert or stores its
 * layouts and counts itself.
 */
import { useState } from 'react';
import type { GlassMaterialOptimization } from '@/lib/engine/glass/glass-sheet-types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { runGlassOptimizer, type GlassRun, type TypedPane, type TypedSheet } from '@/lib/tools/glass-run';
import { nextRowId } from '@/lib/tools/rows';
import { track } from '@/lib/usage/track';
import { TOO_MANY_COPIES } from '../too-many-copies';
import { useAskToDropList } from '../use-ask-to-drop-list';

const USUAL_GLASS = 'Claro 6 mm';
/**
 * Centimetres as text, like the measures that are typed: a sheet of 4.68 m².
 */
const USUAL_SHEET = { base: '260', altura: '180' };

const FIRST = {
  panes: [{ id: '1', materialKey: USUAL_GLASS, base: '', altura: '', cantidad: '1' }] as TypedPane[],
  sheets: [{ id: '1', ...USUAL_SHEET }] as TypedSheet[],
  price: '250',
  result: null as GlassMaterialOptimization | null,
  runs: 0,
  /** A measure field that is being edited, or holds no length, keeps its text: each clearing makes new ones. */
  clearings: 0,
};

/** The panes to cut, the sheets at hand and the layouts that a run found. Nothing of it is stored. */
export function useGlassOptimizer() {
  const [state, setState] = useState(FIRST);
  const { panes, sheets, price } = state;
  // `next` gets the latest state and returns only the parts that change, so quick edits in a row
  // build on each other.
  const change = (next: (latest: typeof FIRST) => Partial<typeof FIRST>) =>
    setState((latest) => ({ ...latest, ...next(latest) }));

  // Only a pane's measure counts as something to lose. A changed price, sheet or glass type alone
  // doesn't raise the question.
  const askToLeave = useAskToDropList(panes.some(({ base, altura }) => base !== '' || altura !== ''));

  return {
    ...state,
    askToLeave,
    changePrice: (typed: string) => change(() => ({ price: typed })),
    changePane: (id: string, edit: Partial<TypedPane>) =>
      change((latest) => ({ panes: edited(latest.panes, id, edit) })),
    removePane: (id: string) => change((latest) => ({ panes: latest.panes.filter((pane) => pane.id !== id) })),
    // A new pane takes the glass of the last one, as panes of a kind tend to follow each other. An
    // emptied type also falls back to the usual glass, which `??` would not do.
    addPane: () =>
      change((latest) => ({
        panes: [
          ...latest.panes,
          {
            id: nextRowId(latest.panes),
            materialKey: latest.panes.at(-1)?.materialKey || USUAL_GLASS,
            base: '',
            altura: '',
            cantidad: '1',
          },
        ],
      })),
    changeSheet: (id: string, edit: Partial<TypedSheet>) =>
      change((latest) => ({ sheets: edited(latest.sheets, id, edit) })),
    removeSheet: (id: string) => change((latest) => ({ sheets: latest.sheets.filter((sheet) => sheet.id !== id) })),
    addSheet: () =>
      change((latest) => ({ sheets: [...latest.sheets, { id: nextRowId(latest.sheets), ...USUAL_SHEET }] })),
    // The count of runs survives, because the page scrolls to the totals only for a number it
    // hasn't just shown. Starting over at 0, the run after a clearing could be number 1 again and
    // stay out of sight.
    clear: () => setState(({ clearings, runs }) => ({ ...FIRST, runs, clearings: clearings + 1 })),
    optimize() {
      const run = runGlassOptimizer(panes, sheets, price);
      // Leaves before any change of state, so an earlier result stays on screen behind the alert.
      if ('problem' in run) return alerts.show(uiText('Error'), problemText(run.problem));
      change((latest) => ({ result: run.result, runs: latest.runs + 1 }));
      const { totalSheets, groups } = run.result;
      // `pieces` counts the rows, not their copies: one row with a quantity of 5 adds 1.
      track('glass_optimizer_used', 'tools', { pieces: panes.length, sheets: totalSheets, materials: groups.length });
    },
  };
}

export type GlassOptimizer = ReturnType<typeof useGlassOptimizer>;

/**
 * Other rows stay the same objects, and an id that is no longer in the list changes nothing.
 */
const edited = <Row extends { id: string }>(rows: readonly Row[], id: string, edit: Partial<Row>): Row[] =>
  rows.map((row) => (row.id === id ? { ...row, ...edit } : row));

type Problem = Extract<GlassRun, { problem: string }>['problem'];

const problemText = (problem: Problem): string =>
  ({
    pieceSizes: uiText('Todas las piezas deben tener base y altura válidas.'),
    sheetSizes: uiText('Todas las hojas deben tener base y altura válidas.'),
    nothingFits: uiText('Ninguna pieza cabe en las hojas disponibles. Verifica las medidas.'),
    tooManyCopies: TOO_MANY_COPIES,
  })[problem];
