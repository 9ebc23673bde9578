/*
 * Turns the measures of a piece into a drawing in three steps: a scene is given or chosen from
 * type and leaf count, geometry is worked out from the scene and the centimetres, and the renderer
 * receives both. The geometry depends on the scene, so a new scene object rebuilds both. The
 * caption is memoised apart from them, which spares it when only a measure changes.
 */
import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '@/components/ui/use-colors';
import { DIAGRAM_WIDTH, diagramHeight } from '@/lib/diagrams/diagram-height';
import { buildProductVisualGeometry } from '@/lib/diagrams/geometry';
import { getGridVisualProfile } from '@/lib/diagrams/grid-profiles';
import { fallbackScene } from '@/lib/diagrams/plain-scene';
import type { GridVisualSystem, ProductVisualScene, WindowDiagramProps } from '@/lib/diagrams/types';
import { ProductVisualRenderer } from './renderer/product-visual-renderer';

/** The technical drawing of a standard piece, under a caption when it has one. */
export function WindowDiagram(props: WindowDiagramProps) {
  const { type, ancho, alto, altoFijo = 0, altoFijoInferior = 0, anchoFijo = 0, anchoFijoDer = 0 } = props;
  const { hojas = 2, label, compact = false, scene: givenScene, visualSystem } = props;
  // A scene from the caller wins over the fallback. The memo compares by identity, so a caller
  // that builds a new scene on each render makes the geometry run again each time.
  const scene = useMemo(
    () => withGridFace(givenScene ?? fallbackScene(type, hojas), visualSystem),
    [givenScene, type, hojas, visualSystem],
  );
  // The bottom part takes altoFijoInferior unless that is 0; then a fijo_inferior piece falls back
  // to altoFijo. With altoFijo 40 and altoFijoInferior 0 it gets 40, while another type gets 0.
  const geometry = useMemo(
    () =>
      buildProductVisualGeometry({
        widthCm: ancho,
        heightCm: alto,
        scene,
        viewportWidth: DIAGRAM_WIDTH,
        viewportHeight: diagramHeight(ancho, alto, compact),
        topFixedCm: altoFijo,
        bottomFixedCm: altoFijoInferior || (type === 'fijo_inferior' ? altoFijo : 0),
        leftFixedCm: anchoFijo,
        rightFixedCm: anchoFijoDer,
      }),
    [ancho, alto, scene, compact, altoFijo, altoFijoInferior, type, anchoFijo, anchoFijoDer],
  );
  const caption = useMemo(() => label && <CaptionBar text={label} compact={compact} />, [label, compact]);
  return (
    <View className="w-full">
      {caption}
      <ProductVisualRenderer
        geometry={geometry}
        scene={scene}
        widthCm={ancho}
        heightCm={alto}
        leafSize={props.leafSize}
        gridPerLeaf={props.gridPerLeaf}
        doorAccessories={props.doorAccessories}
        gridFinish={props.gridFinish}
        maxHeight={props.maxHeight}
      />
    </View>
  );
}

/**
 * Copies instead of writing into the scene, which may belong to the caller. Without a system, or
 * without a profile for it, the same object comes back.
 */
function withGridFace(scene: ProductVisualScene, system: GridVisualSystem | undefined): ProductVisualScene {
  const grid = system && getGridVisualProfile(system);
  return grid ? { ...scene, profiles: { ...scene.profiles, gridFaceCm: grid.faceCm } } : scene;
}

/**
 * The two digits added to the primary colour are its alpha in hex: 10 is 16/255, about 6%, and 30
 * is 48/255, about 19%. This needs a colour in the six-digit form.
 */
function CaptionBar({ text, compact }: { text: string; compact: boolean }) {
  const { primary } = useColors();
  return (
    <View
      className={`w-full border ${compact ? 'rounded-lg px-2.5 py-1' : 'mb-[3px] rounded-[10px] px-3.5 py-[7px]'}`}
      style={{ backgroundColor: `${primary}10`, borderColor: `${primary}30` }}
    >
      <Text
        numberOfLines={2}
        className={`text-center font-extrabold text-primary ${compact ? 'text-[11px] leading-[14px]' : 'text-[12px] leading-4'}`}
      >
        {text}
      </Text>
    </View>
  );
}
