import type { DuelaBar } from '@/lib/engine/fill/fill-types';
import { HEAD_TRIM } from '@/lib/engine/bars/bars';
import { overlongCutMessage } from '@/lib/engine/bars/overlong-cut';
import { DUELA_BAR_LENGTH_CM } from '@/lib/engine/fill/panel-fill';
import type { PanelFillType, PlankOrientation } from '@/lib/engine/types';
import { DOCUMENT_COLOR_LABELS, DOCUMENT_FILL_LABELS, labelOf } from './document-labels';
import { pdfCutLength, type DocumentPreferences } from './document-texts';
import { html, type Html } from './html';

/** "Duela sencilla · Nogal". */
export const plankName = (type: PanelFillType, color: string): string =>
  `${labelOf(DOCUMENT_FILL_LABELS, type)} · ${labelOf(DOCUMENT_COLOR_LABELS, color)}`;

/** Older records say nothing of planks that lie. */
export const orientationWord = (orientation: PlankOrientation | undefined): PlankOrientation =>
  orientation === 'vertical' ? 'vertical' : 'horizontal';

/** What a bar of planks gives. */
const USABLE_CM = DUELA_BAR_LENGTH_CM - HEAD_TRIM;

/** A line for each bar, its planks as `cutsText` writes them. A plank that no bar holds says so. */
export const plankBars = (
  data: DocumentPreferences,
  type: PanelFillType,
  bars: readonly Pick<DuelaBar, 'cuts' | 'remaining'>[],
  cutsText: (cuts: readonly number[]) => string,
): Html[] =>
  bars.map(
    ({ cuts, remaining }, index) =>
      html`<div class="bar">Barra ${index + 1}: ${cutsText(cuts)} · sobrante ${pdfCutLength(data, remaining)}</div>
        ${remaining < 0 ? overlongCut(data, labelOf(DOCUMENT_FILL_LABELS, type), cuts, USABLE_CM) : null}`,
  );

/** Names the cut that its bar can't give. */
export const overlongCut = (data: DocumentPreferences, name: string, cuts: readonly number[], usableCm: number): Html =>
  html`<div class="overlong">
    ${overlongCutMessage(name, Math.max(...cuts), usableCm, (length) => pdfCutLength(data, length, 2))}
  </div>`;
