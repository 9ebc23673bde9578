/*
 * Shows the grid step of the quote, choosing by step.view which of several views to render and
 * handing that view the whole step.
 */
import { AutomaticGrid } from '@/components/quote/grid/automatic-grid';
import { GridByLeaf } from '@/components/quote/grid/grid-by-leaf';
import { GridModeChoice } from '@/components/quote/grid/grid-mode-choice';
import { GridSystemChoice } from '@/components/quote/grid/grid-system-choice';
import { LeafEditing } from '@/components/quote/grid/leaf-editing';
import { SectionMaterials } from '@/components/quote/grid/section-materials';
import { type GridStep, useGridStep } from '@/components/quote/grid/use-grid-step';

/**
 * The satisfies clause makes the compiler demand a component for each view that GridStep can name,
 * and reject keys it doesn't know. Unlike an annotation, it leaves the components' own types
 * intact for the JSX below.
 */
const VIEWS = {
  system: GridSystemChoice,
  mode: GridModeChoice,
  automatic: AutomaticGrid,
  leaves: GridByLeaf,
  editing: LeafEditing,
  sections: SectionMaterials,
} satisfies Record<GridStep['view'], unknown>;

export default function GridConfigScreen() {
  const step = useGridStep();
  // The capital letter matters: JSX takes a lowercase tag as a built-in element, not as a
  // variable.
  const View = VIEWS[step.view];
  return <View step={step} />;
}
