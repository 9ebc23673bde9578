/*
 * Draws the bare door from a finished scene, hidden from screen readers. As a memoised component
 * it skips renders in which its three props are the same objects as before.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { WindowDiagram } from '@/components/diagrams/window-diagram';
import { diagramSizes } from '@/lib/diagrams/diagram-sizes';
import { resolveFinish } from '@/lib/diagrams/finish-appearance';
import { gridForPiece } from '@/lib/diagrams/leaf-grid';
import type { ProductVisualScene } from '@/lib/diagrams/types';
import type { QuotePiece } from '@/lib/quote/types';
import type { AluminumFinish } from '@/lib/settings/types';

interface DoorBaseCanvasProps {
  piece: QuotePiece;
  /**
   * Compared by reference: a scene built anew on each render would make the door redraw with each
   * step of a gesture.
   */
  scene: ProductVisualScene;
  finishCatalog: readonly AluminumFinish[];
}

/** The door without its accessories. It isn't drawn again while they move. */
export const DoorBaseCanvas = memo(function DoorBaseCanvas({ piece, scene, finishCatalog }: DoorBaseCanvasProps) {
  // The grid may have a colour of its own, looked up in the catalogue; without one it takes the
  // finish of the scene.
  const { gridProfileColor: gridColor } = piece;
  return (
    // Its spoken name invites to open the door.
    <View aria-hidden className="w-full">
      <WindowDiagram
        type={scene.layout}
        {...diagramSizes(piece)}
        gridPerLeaf={gridForPiece(piece)}
        gridFinish={gridColor ? resolveFinish(gridColor, finishCatalog) : scene.finish}
        scene={scene}
        compact
      />
    </View>
  );
});
