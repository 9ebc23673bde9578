import type { DuelaBar } from '@/lib/engine/fill/fill-types';
import { overlongCutMessage } from '@/lib/engine/bars/overlong-cut';
import { DUELA_BAR_LENGTH_CM } from '@/lib/engine/fill/panel-fill';
import type { PanelFillType, PlankOrientation } from '@/lib/engine/types';
import { DOCUMENT_COLOR_LABELS, DOCUMENT_FILL_LABELS, labelOf } from './document-labels';
import { html, type Html } from './html';

/** "Duela sencilla · Nogal". */
export const plankName = (type: PanelFillType, color: string): string =>
  `${labelOf(DOCUMENT_FILL_LABELS, type)} · ${labelOf(DOCUMENT_COLOR_LABELS, color)}`;

/** Older records say nothing of planks that lie. */
export const orientationWord = (orientation: PlankOrientation | undefined): PlankOrientation =>
  orientation === 'vertical' ? 'vertical' : 'horizontal';

/** A line for each bar, with its planks joined by `separator`. A plank that no bar holds says so. */
export const plankBars = (
  type: PanelFillType,
  bars: readonly Pick<DuelaBar, 'cuts' | 'remaining'>[],
  separator: string,
): Html[] =>
  bars.map(({ cuts, remaining }, index) => {
    const planks = cuts.map((length) => length.toFixed(1)).join(separator);
    const longest = Math.max(...cuts);
    return html`<div class="bar">Barra ${index + 1}: ${planks} cm · sobrante ${remaining.toFixed(1)} cm</div>
      ${
        remaining < 0
          ? html`<div class="overlong">
              ${overlongCutMessage(labelOf(DOCUMENT_FILL_LABELS, type), longest, DUELA_BAR_LENGTH_CM)}
            </div>`
          : null
      }`;
  });
