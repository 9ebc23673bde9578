import type { ProductVisualMiterCut } from '@/lib/diagrams/geometry-types';
import { html, type Html } from '../html';
import { lineAt } from './shapes';

/** The joints of mitred corners. */
export const miterLines = (cuts: readonly ProductVisualMiterCut[], ink: Html): Html[] =>
  cuts.map(
    ({ corner, x1, y1, x2, y2 }) => html`<line data-miter-corner="${corner}" ${lineAt(x1, y1, x2, y2)} ${ink} />`,
  );
