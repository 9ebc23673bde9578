/*
 * Finds the parts of a leaf that planks fill, and draws them. Fills kept by region or area and
 * fills of a counted grid are looked up separately, but both give sections of the same shape,
 * which can then be drawn on the pane of that leaf. Lookups work for one leaf at a time and return
 * an empty list when it has no planks.
 */
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { drawnLeafSize } from '@/lib/diagrams/leaf-size';
import type { GridConfig, LeafLayout, PlankOrientation } from '@/lib/engine/types';
import { ownValue } from '@/lib/records/own-value';
import { html, type Html } from '../html';
import { gridPlaces, spans } from './counted-grid';
import type { PieceDrawingContext } from './drawing-context';
import { plankJoints, woodGrainSurface } from './plank-surface';
import { inked, rectAt } from './shapes';

/** A section of a grid that planks fill. */
interface PlankSection {
  key: string;
  /**
   * In shares of the pane: left 0.5 with width 0.5 is its right half.
   */
  layout: LeafLayout;
  run: PlankOrientation;
  /** Across the planks, in centimetres. */
  measure: number;
}

export function regionalPlankSections({ piece, scene, sectionAreas }: PieceDrawingContext, leafIndex: number) {
  const leaf = drawnLeafSize(piece);
  const sections: PlankSection[] = [];
  // Region fills take precedence as a whole: as soon as one exists, even for another leaf or
  // material, the areas below are not consulted.
  if (scene.regionFills.length > 0) {
    for (const { key, leafIndex: fillLeaf, material, layout, appearance } of scene.regionFills) {
      if (fillLeaf !== leafIndex || material !== 'duela') continue;
      const run = appearance.panelOrientation ?? 'horizontal';
      const measure = run === 'vertical' ? leaf.widthCm * layout.width : leaf.heightCm * layout.height;
      sections.push({ key, layout, run, measure });
    }
    return sections;
  }
  for (const { sectionKey, hojaIndex, material, layout, orientacionDuela, ancho, alto } of sectionAreas.values()) {
    // An area without a layout has no place on the pane. Its sizes are its own, so they are not
    // multiplied by shares.
    if (hojaIndex !== leafIndex || material !== 'duela' || !layout) continue;
    const run = orientacionDuela ?? 'horizontal';
    sections.push({ key: sectionKey, layout, run, measure: run === 'vertical' ? ancho : alto });
  }
  return sections;
}

/** Of an older grid, which has rows and columns. */
export function countedPlankSections(
  { piece, sectionAreas }: PieceDrawingContext,
  leafIndex: number,
  grid: GridConfig,
): PlankSection[] {
  const { gridSections } = piece;
  if (!gridSections) return [];
  const leaf = drawnLeafSize(piece);
  const { rows, columns } = gridPlaces(piece, grid);
  // Ascending places make r count from the top and c from the left, which the keys rely on.
  const ascending = (places: number[]) => spans(places.sort((a, b) => a - b));
  return ascending(rows).flatMap((row, r) =>
    ascending(columns).flatMap((column, c) => {
      const key = `${leafIndex}-${r}-${c}`;
      const choice = ownValue(gridSections, key);
      if (choice?.tipo !== 'duela') return [];
      const area = sectionAreas.get(key);
      const layout = { left: column.from, top: row.from, width: column.to - column.from, height: row.to - row.from };
      const run = choice.orientacionDuela ?? area?.orientacionDuela ?? 'horizontal';
      // A known area gives the measure; otherwise it is a share of the leaf, such as 0.5 of 80 cm,
      // which is 40.
      const measure =
        run === 'vertical'
          ? (area?.ancho ?? leaf.widthCm * layout.width)
          : (area?.alto ?? leaf.heightCm * layout.height);
      return [{ key, layout, run, measure }];
    }),
  );
}

export function plankSection(context: PieceDrawingContext, pane: ProductVisualBox, section: PlankSection): Html {
  const { key, layout, run, measure } = section;
  const { fill, edge } = context.plankFinish;
  // A pane at x 10, 60 wide, puts a section with left 0.5 at 40.
  const box = {
    x: pane.x + pane.width * layout.left,
    y: pane.y + pane.height * layout.top,
    width: pane.width * layout.width,
    height: pane.height * layout.height,
  };
  return html`<g data-duela-section="${key}" data-orientation="${run}" data-modular-measure-cm="${measure}"
    >${[
      html`<rect data-pdf-duela-fill="true" ${rectAt(box)} fill="${fill}" />`,
      woodGrainSurface(box, run, edge),
      plankJoints(box, run, measure, inked(edge, 0.5)),
    ]}</g
  >`;
}
