/*
 * Draws the bars of one leaf in a touchable drawing and shows a hint, the clear measures, the
 * counters and two totals below it. The bars are owned outside: a dropped bar and a counter step
 * both go through useRegionalGrid to onChange, and show once the owner passes the new list back as
 * bars. The selected region and the bar being dragged are the local state, kept in the two hooks.
 * Drawing, topology and spaces are derived from the leaf and the bars, so none of them has to be
 * kept in step by hand.
 */
import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useFormats } from '@/components/ui/use-formats';
import { AppText } from '@/components/ui/app-text';
import { Notice } from '@/components/ui/notice';
import { getGridVisualProfile } from '@/lib/diagrams/grid-profiles';
import type { GridVisualSystem } from '@/lib/diagrams/types';
import { countRegionalIntermediates } from '@/lib/engine/grid/grid-layout';
import { clearGridRegion, getGridClearRegions, GRID_ROOT_REGION_ID } from '@/lib/engine/grid/grid-topology';
import type { GridTopology } from '@/lib/engine/grid/grid-types';
import type { RegionalBar } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { layOutGridDrawing, type EditedLeaf } from '@/lib/quote-design/regional-grid-drawing';
import { withBarMoved } from '@/lib/quote-design/regional-grid-editing';
import { ClearMeasures } from './clear-measures';
import { LeafDrawing } from './leaf-drawing';
import { RegionCounters } from './region-counters';
import { useBarDrag } from './use-bar-drag';
import { useRegionalGrid } from './use-regional-grid';

interface RegionalGridEditorProps {
  leaf: EditedLeaf;
  bars: readonly RegionalBar[];
  /**
   * Gets the complete new list of bars, not just the one that changed.
   */
  onChange: (bars: readonly RegionalBar[]) => void;
  /**
   * Picks how thick the bars are drawn; a system without a visual profile gives 0. It doesn't
   * enter the measures, which use the profile sizes of the leaf.
   */
  visualSystem?: GridVisualSystem;
  /** In screen units. */
  maxDrawingHeight?: number;
}

/** The muntins of one leaf: bars split it into spaces, and each space again, by counters and by dragging in a drawing. */
export function RegionalGridEditor({
  leaf,
  bars,
  onChange,
  visualSystem = 'intermedio_nacional',
  maxDrawingHeight,
}: RegionalGridEditorProps) {
  const { width } = useWindowDimensions();
  // Memoised by the identity of leaf, like the spaces below and the model in useRegionalGrid, so a
  // caller that builds a new leaf object on each render has all three worked out again each time.
  const drawing = useMemo(() => layOutGridDrawing(leaf, width, maxDrawingHeight), [leaf, width, maxDrawingHeight]);
  const grid = useRegionalGrid(leaf, bars, onChange);
  const { topology } = grid.model;
  // The topology comes from the reported bars and not from the dragged position, so the lines that
  // the finger is tested against don't move during a drag. A drag reaches onChange through moveBar
  // alone, when the bar is dropped.
  const { dragged, touchArea } = useBarDrag({ topology, drawing, leaf, onSelect: grid.select, onDrop: grid.moveBar });

  // While a bar is held the measures follow it; the counters and the other bars stay as they are.
  const spaces = useMemo(() => {
    // The move goes into a list that just the measures use. When a drag is broken off, dragged
    // turns null and the measures fall back to the untouched bars.
    const shown = dragged ? withBarMoved(bars, dragged.id, dragged.position, leaf) : bars;
    return getGridClearRegions(shown, leaf.anchoCm, leaf.altoCm, leaf.profileWidthCm, leaf.profileHeightCm);
  }, [bars, dragged, leaf]);

  return (
    <View className="gap-4">
      <View className="items-center">
        <LeafDrawing
          drawing={drawing}
          topology={topology}
          spaces={spaces}
          selectedId={grid.selectedId}
          dragged={dragged}
          thickness={getGridVisualProfile(visualSystem)?.interactiveWidth ?? 0}
          touchArea={touchArea}
        />
      </View>
      <Hint leaf={leaf} topology={topology} selectedId={grid.selectedId} />
      {bars.length > 0 ? <ClearMeasures spaces={spaces} selectedId={grid.selectedId} /> : null}
      <RegionCounters model={grid.model} selectedId={grid.selectedId} onStep={grid.stepBars} />
      {bars.length > 0 ? (
        <View className="flex-row rounded-2xl border border-border bg-surface p-3">
          <Figure value={String(topology.regions.length)} label="espacios" />
          <Figure
            value={`${countRegionalIntermediates(bars, 'H')}H+${countRegionalIntermediates(bars, 'V')}V`}
            label="intermedios"
          />
        </View>
      ) : null}
    </View>
  );
}

interface HintProps {
  leaf: EditedLeaf;
  topology: GridTopology;
  selectedId: string;
}

/** Names the selected region, also one that is split further, and how much of it the bars around it leave open. */
function Hint({ leaf, topology, selectedId }: HintProps) {
  const { measure } = useFormats();
  const region = topology.allRegions.find(({ id }) => id === selectedId);
  if (!region) return null;
  const { anchoCm, altoCm, profileWidthCm, profileHeightCm } = leaf;
  const { ancho, alto } = clearGridRegion(region, anchoCm, altoCm, profileWidthCm, profileHeightCm);
  // indexOf compares by identity, so both lists have to hold the same region objects. A region
  // that is split further isn't among the open spaces and gives -1, hence the name of a section;
  // the first space gives 0 and reads "Espacio 1".
  const place = topology.regions.indexOf(region);
  const part = place < 0 ? uiText('Sección activa') : `Espacio ${place + 1}`;
  // The root goes before the part, so the whole leaf keeps its name whether or not it has been
  // split.
  const name = selectedId === GRID_ROOT_REGION_ID ? uiText('Hoja completa') : part;
  return (
    <Notice
      icon={topology.divisions.length > 0 ? 'open-with' : 'touch-app'}
      text={`${name}: claro neto ${measure(ancho)} × ${measure(alto)}. Arrastra un perfil y las cotas de todos los espacios se actualizan al instante.`}
    />
  );
}

const Figure = ({ value, label }: { value: string; label: string }) => (
  <View className="flex-1 items-center">
    <AppText look="heading">{value}</AppText>
    <AppText look="caption" tone="muted">
      {label}
    </AppText>
  </View>
);
