/*
 * Keeps the draft of the grid and gives the screens of the step their values and actions. Bars and
 * sections live in `design`; the grid per sheet, the panes and what would be quoted are derived
 * from it at each change. Drawing changes local state alone, whereas the choice of a system goes
 * into the quotation at once. The drawn grid gets there through `write`, which is called on
 * skipping, on going on and by `keepGrid`.
 */
import { useRouter } from 'expo-router';
import { useMemo, useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { getGridLeafOpeningMetrics } from '@/lib/engine/grid/grid-openings';
import type { GridPieceInput } from '@/lib/engine/grid/grid-types';
import type { GridBarType, GridSystem1400, RegionalBar } from '@/lib/engine/types';
import { clock } from '@/lib/platform/clock';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import {
  fillUnderGrid,
  gridPerSheetOf,
  gridSectionsOf,
  quotedGrid,
  storedGridDesign,
  withCountStep,
  withEvenGridsLaidAnew,
  withLeafBars,
  withNextMaterial,
  withSharedGrid,
} from '@/lib/quote-design/grid-design';
import { effectiveGridSystem, offeredGridSystems } from '@/lib/quote-design/grid-systems';

/** The grid that is being designed. The quotation gets it when the user leaves the step, in either direction. */
export function useGridStep() {
  const router = useRouter();
  const {
    state,
    setGridConfig,
    setGridPerSheet,
    setGridProfileColor,
    setGridSections,
    setGridSystem1400,
    setPanelFill,
  } = useQuote();
  const system = effectiveGridSystem(state);
  const series1400 = state.linea === 'serie_1400';

  const { producto, linea, pulgadas, dosHojasConfig, horizontalProfiles, compositeConfig } = state;
  // A measure that is missing or zero falls back to these, so there are always leaves to lay bars
  // in, even before the piece has been measured.
  const ancho = state.ancho || 200;
  const alto = state.alto || 150;
  const hojas = state.hojas || 2;
  // Depends on the single fields, not on `state`: other changes in the quotation then leave
  // `piece` the same object, and leaves and panes aren't worked out again.
  const piece = useMemo(() => {
    const opening = { producto, linea, pulgadas, hojas, ancho, alto };
    return { ...opening, dosHojasConfig, horizontalProfiles, compositeConfig, gridSystem1400: system };
  }, [producto, linea, pulgadas, hojas, ancho, alto, dosHojasConfig, horizontalProfiles, compositeConfig, system]);
  const leaves = useMemo(() => leafOpenings(piece), [piece]);

  // Read from the quotation once, at mount. Later changes of `state` don't replace the draft.
  const [design, setDesign] = useState(() => storedGridDesign(state, leaves));
  const [mode, setMode] = useState<'automatic' | 'leaves' | null>(null);
  /** The drawing stays for who comes back, but the quotation gets it only once it is gone on with. */
  const [declined, setDeclined] = useState(false);
  const [inside, setInside] = useState<'editing' | 'sections' | null>(null);
  const [editedLeaf, setEditedLeaf] = useState(0);
  const gridPerSheet = useMemo(() => gridPerSheetOf(design.bars, leaves), [design.bars, leaves]);
  const panes = useMemo(
    () => gridSectionsOf(piece, gridPerSheet, design.sections),
    [piece, gridPerSheet, design.sections],
  );

  // What the quotation would get from the draft as it stands now, whether or not the grid was
  // declined.
  const quoted = quotedGrid(gridPerSheet, panes, design.sections);

  // Puts a whole grid, or none, into the quotation. Without a grid the colour of its bars goes
  // too. The fill is worked out from the sections passed in, because `state` still holds the
  // earlier ones during this call.
  const write = (grid: ReturnType<typeof quotedGrid>) => {
    setGridPerSheet(grid.gridPerSheet);
    setGridConfig(grid.gridConfig);
    setGridSections(grid.gridSections);
    if (!grid.gridPerSheet) setGridProfileColor(null);
    setPanelFill(fillUnderGrid(state, grid.gridSections), state.panelFillColor);
  };
  const goOn = () => router.push(nextQuoteRoute('grid', state));
  // Picking a way to draw also takes back an earlier skip; otherwise the picture would stay
  // without bars and `keepGrid` would write nothing.
  const draw = (by: 'automatic' | 'leaves') => {
    setMode(by);
    setDeclined(false);
  };

  // In `view` the question for the system comes first, then the inner screen, then the mode. With
  // mode 'leaves' and an open editor the view is 'editing'; `backToOverview` makes it 'leaves',
  // and `backToModes` makes it 'mode'.
  return {
    view: series1400 && !system ? ('system' as const) : (inside ?? mode ?? ('mode' as const)),
    editedLeaf,
    piece,
    leaves,
    design,
    panes,
    hasBars: Object.keys(gridPerSheet).length > 0,
    draftPiece: {
      hojas,
      ancho,
      alto,
      gridSystem1400: system,
      gridSections: design.sections,
      // The picture shows what the quotation has.
      gridPerSheet: declined ? null : gridPerSheet,
      panelFillType: fillUnderGrid(state, quoted.gridSections),
    },

    /** Of series 1400 only: other lines have one way to build a grid. */
    system: series1400 ? system : null,
    systems: offeredGridSystems(state),
    chooseSystem: (chosen: GridSystem1400 | null) => {
      setGridSystem1400(chosen);
      // The setter above doesn't change the `state` of this render, so the choice is laid over it
      // by hand. The leaves must be measured with the new system before the even grids are laid
      // again.
      const gridSystem1400 = effectiveGridSystem({ ...state, gridSystem1400: chosen });
      setDesign((held) => withEvenGridsLaidAnew(held, leafOpenings({ ...piece, gridSystem1400 })));
    },
    designAutomatically: () => {
      // Read outside the updater, which has to stay pure: React may run it more than once.
      const stamp = clock.now().getTime();
      setDesign((held) => withSharedGrid(held, leaves, stamp));
      draw('automatic');
    },
    designByLeaf: () => draw('leaves'),
    openLeafEditor: (leafIndex: number) => {
      setEditedLeaf(leafIndex);
      setInside('editing');
    },
    chooseMaterials: () => setInside('sections'),
    backToOverview: () => setInside(null),
    /** Both ways go on with the same grid. */
    backToModes: () => setMode(null),

    stepCount: (type: GridBarType, step: 1 | -1) => {
      const stamp = clock.now().getTime();
      setDesign((held) => withCountStep(held, type, step, leaves, stamp));
    },
    // Goes to the leaf that `openLeafEditor` picked last, or to the first one if none was picked.
    changeBars: (bars: readonly RegionalBar[]) => setDesign((held) => withLeafBars(held, editedLeaf, bars, leaves)),
    toggleSection: (sectionKey: string) => setDesign((held) => withNextMaterial(held, sectionKey)),

    handleSkip: () => {
      // The design itself is kept, so the user can come back to it. From here on `keepGrid` leaves
      // the quotation as the skip left it.
      setDeclined(true);
      setGridSystem1400(null);
      write({ gridPerSheet: null, gridConfig: null, gridSections: null });
      goOn();
    },
    /** Also on the way back: who corrects a measure finds the drawing again. */
    keepGrid: () => {
      if (!declined) write(quoted);
    },
    handleContinue: () => {
      // Doesn't look at `declined`: going on puts the held drawing into the quotation even after a
      // skip.
      write(quoted);
      goOn();
    },
  };
}

/**
 * One entry per leaf, in order. The index is the leaf's identity, the same one that `design.bars`
 * is read by.
 */
const leafOpenings = (piece: GridPieceInput & { hojas: number }) =>
  Array.from({ length: piece.hojas }, (_, leafIndex) => getGridLeafOpeningMetrics(piece, leafIndex));

export type GridStep = ReturnType<typeof useGridStep>;
