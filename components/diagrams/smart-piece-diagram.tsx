/*
 * Turns a quoted piece into a drawing that can be tapped, with a legend and a caption below it.
 * The outer component steadies the identity of the piece, and the inner one derives the scene, the
 * grid and the sizes from it, each memoised. `WindowDiagram` receives these results inside
 * `TapToOpen`, while the legend and the caption read the same scene, so the texts and the picture
 * agree.
 */
import { useMemo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { diagramSizes } from '@/lib/diagrams/diagram-sizes';
import { resolveFinish } from '@/lib/diagrams/finish-appearance';
import { getGridVisualProfile } from '@/lib/diagrams/grid-profiles';
import { gridForPiece } from '@/lib/diagrams/leaf-grid';
import { fillLabel, motionCaption } from '@/lib/diagrams/piece-caption';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import type { GridVisualSystem, ProductVisualScene, SmartPieceDiagramProps } from '@/lib/diagrams/types';
import { isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { uiText } from '@/lib/localization/ui-text';
import type { QuotePiece } from '@/lib/quote/types';
import { TapToOpen } from './tap-to-open';
import { WindowDiagram } from './window-diagram';

/** A piece of a standard line as its workshop would recognise it; a tap opens and closes its leaves. */
export function SmartPieceDiagram(props: SmartPieceDiagramProps) {
  // Screens make the record anew each time that they are drawn; an equal piece needs no new drawing.
  const record = JSON.stringify(props.piece);
  // The parsed copy keeps its identity as long as the text is the same, which is what lets the
  // memos below hold. The copy has only what JSON can carry: fields that are undefined are
  // dropped. The order of the fields counts too, so equal values in another order make a new
  // piece.
  const piece = useMemo(() => JSON.parse(record) as QuotePiece, [record]);
  return (
    <DrawingBoundary resetKey={record}>
      <PieceDiagram {...props} piece={piece} />
    </DrawingBoundary>
  );
}

function PieceDiagram({ piece, finishId, finishCatalog, compact = false, maxHeight }: SmartPieceDiagramProps) {
  // Its captions are literal texts.
  useTextsFollowLanguage();
  // The catalogue is compared by identity, so a caller that builds it anew for each render makes
  // the scene be built anew as well.
  const scene = useMemo(
    () => buildProductVisualScene(piece, finishId, finishCatalog),
    [piece, finishId, finishCatalog],
  );
  const muntinColour = piece.gridProfileColor;
  // Without a muntin colour of its own, or with an empty one, the piece passes no grid finish on.
  const gridFinish = useMemo(
    () => (muntinColour ? resolveFinish(muntinColour, finishCatalog) : undefined),
    [muntinColour, finishCatalog],
  );
  const gridPerLeaf = useMemo(() => gridForPiece(piece), [piece]);
  const sizes = useMemo(() => diagramSizes(piece), [piece]);
  // One leaf that can move is enough to make the whole drawing a button. The same flag picks the
  // wording and the weight of the caption, so both change together.
  const movable = scene.leaves.some((leaf) => leaf.motion.canAnimate);
  // `compact` leaves out the legend here, but the caption on movement stays.
  return (
    <View className="w-full items-center gap-0.5">
      <TapToOpen
        movable={movable}
        labels={{
          open: uiText('Tocar la pieza para abrirla'),
          close: uiText('Tocar la pieza para cerrarla'),
          fixed: uiText('Pieza fija'),
        }}
      >
        <WindowDiagram
          type={scene.layout}
          {...sizes}
          gridPerLeaf={gridPerLeaf}
          doorAccessories={isSwingDoorProduct(piece.producto) ? piece.doorAccessories : undefined}
          gridFinish={gridFinish}
          visualSystem={gridSystem(piece)}
          scene={scene}
          label={`${scene.finish.name} · ${fillLabel(scene)}`}
          compact={compact}
          maxHeight={maxHeight}
        />
      </TapToOpen>
      {!compact && <Legend scene={scene} />}
      <Text className={`text-center text-[9px] leading-3 text-muted ${movable ? 'font-semibold' : ''}`}>
        {movable
          ? `${uiText('Toca la pieza · ')}${motionCaption(scene)}`
          : uiText('Configuración fija · sin movimiento')}
      </Text>
    </View>
  );
}

/** An imported piece may name a system that the app doesn't know. */
function gridSystem({ linea, gridSystem1400 }: QuotePiece): GridVisualSystem {
  // The grid system of the piece counts only for 'serie_1400'; other lines get
  // 'intermedio_nacional' even if the field is filled in. Within that line, a missing system and
  // one without a profile both end at 'barrotillo_recercado'.
  if (linea !== 'serie_1400') return 'intermedio_nacional';
  return (gridSystem1400 && getGridVisualProfile(gridSystem1400)?.system) || 'barrotillo_recercado';
}

/**
 * Shows the finish first and the filling second, each as a swatch followed by its name. Only the
 * glass passes an opacity; the finish swatch falls back to 1 and is solid.
 */
function Legend({ scene }: { scene: ProductVisualScene }) {
  const { finish, glass } = scene;
  return (
    <View className="flex-row flex-wrap items-center justify-center gap-1.5">
      <Swatch fill={finish.fill} border={finish.edge} />
      <LegendText>{finish.name}</LegendText>
      <Swatch fill={glass.fill} border={glass.stroke} opacity={glass.opacity} />
      <LegendText>{fillLabel(scene)}</LegendText>
    </View>
  );
}

/**
 * The opacity applies to the inner square alone, border included, so the outer ring stays fully
 * visible around a nearly clear glass.
 */
function Swatch({ fill, border, opacity = 1 }: { fill: string; border: string; opacity?: number }) {
  // The ring shows a black finish on a dark screen.
  return (
    <View className="rounded-[5px] border border-border">
      <View className="h-4 w-4 rounded border" style={{ backgroundColor: fill, borderColor: border, opacity }} />
    </View>
  );
}

function LegendText({ children }: { children: ReactNode }) {
  return <Text className="mr-1.5 text-[11px] text-muted">{children}</Text>;
}
