/*
 * Stacks three layers on one stage: the bare door, an overlay for each accessory, and a clear view
 * on top that takes the touches. Sizes flow from the measured stage width to the leaf boxes and
 * from there to the items, which serve both for drawing and for finding what was touched. Gestures
 * report a new `config` or selection to the owner, and the overlays move when these come back as
 * props.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { SectionCard } from '@/components/ui/section-card';
import { DIAGRAM_WIDTH, diagramHeight } from '@/lib/diagrams/diagram-height';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import type { DoorAccessories } from '@/lib/engine/types';
import { doorItems, doorLeafBoxes, type DoorItem } from '@/lib/quote-design/door-design-stage';
import type { DoorDesignSelection } from '@/lib/quote-design/door-elements';
import type { QuotePiece } from '@/lib/quote/types';
import type { AluminumFinish } from '@/lib/settings/types';
import { DoorBaseCanvas } from './door-base-canvas';
import { AccessoryOverlay, InternalFrameOverlay } from './element-overlays';
import { useDoorGestures } from './use-door-gestures';

interface DoorDesignEditorProps {
  /** Without its accessories: the editor draws those of `config`. */
  piece: QuotePiece;
  config: DoorAccessories;
  finishCatalog: readonly AluminumFinish[];
  selection: DoorDesignSelection | null;
  onSelect: (selection: DoorDesignSelection | null) => void;
  /**
   * Receives the whole record of accessories, not just the element that moved.
   */
  onChange: (config: DoorAccessories) => void;
}

/** The door with its accessories and internal frames, which are selected and placed by touch. */
export function DoorDesignEditor({
  piece,
  config,
  finishCatalog,
  selection,
  onSelect,
  onChange,
}: DoorDesignEditorProps) {
  // A starting width for the first render; `onLayout` replaces it with the real one, and boxes and
  // items are then worked out again.
  const [stageWidth, setStageWidth] = useState(DIAGRAM_WIDTH);
  // Doesn't depend on `config`, so moving an accessory keeps the same scene object and the
  // memoised door below stays as it is. A piece without an aluminium colour is drawn as "natural".
  const scene = useMemo(
    () => buildProductVisualScene(piece, piece.colorAluminio || 'natural', finishCatalog),
    [piece, finishCatalog],
  );
  const leafBoxes = useMemo(() => doorLeafBoxes(piece, scene, stageWidth), [piece, scene, stageWidth]);
  // The one derived value that changes while an accessory is dragged: scene and leaf boxes are
  // kept.
  const items = useMemo(() => doorItems(config, leafBoxes, piece), [config, leafBoxes, piece]);
  const touchArea = useDoorGestures({ record: config, items, selection, onSelect, onChange });
  // Handles and frames are drawn whenever they are among the items. Sill plates and adapters have
  // an `enabled` mark in the record, and their overlays show only while it is set.
  const isDrawn = ({ kind }: DoorItem) => kind === 'handle' || kind === 'frame' || config[kind].enabled;
  return (
    <SectionCard
      title="Editor táctil"
      description="Selecciona un elemento: quedará amarillo. Toca cerca de cualquier accesorio; su zona táctil es amplia. Después arrastra, pellizca o gira desde cualquier punto dentro del editor."
    >
      <View
        // Once something is selected the drawing takes every swipe: on its side a phone needs room beside it to scroll.
        className="w-full max-w-[420px] select-none self-center overflow-hidden"
        style={{ height: diagramHeight(piece.ancho, piece.alto, true) }}
        onLayout={({ nativeEvent }) => setStageWidth(nativeEvent.layout.width)}
      >
        <DoorBaseCanvas piece={piece} scene={scene} finishCatalog={finishCatalog} />
        {items.filter(isDrawn).map((item) => {
          // Kind and id together, as the selection is matched too, so that equal ids of two kinds
          // don't clash.
          const key = `${item.kind} ${item.id}`;
          const selected = item.kind === selection?.kind && item.id === selection.id;
          return item.kind === 'frame' ? (
            <InternalFrameOverlay key={key} {...item} selected={selected} />
          ) : (
            <AccessoryOverlay key={key} {...item} selected={selected} />
          );
        })}
        {/* Over everything, so that touches count from the stage's corner. */}
        <View {...touchArea} role="group" aria-label="Editor de accesorios de puerta" className="absolute inset-0" />
      </View>
    </SectionCard>
  );
}
