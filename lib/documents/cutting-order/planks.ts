/*
 * Prints the planks of all pieces as one section: totals and way of charging for the whole, then
 * for each group the same two, its cuts and its bars. Counts, metres and bars come ready in
 * panelFillSummary; what is worked out here is the merging of equal cuts. The way of charging is
 * worded separately for the whole and for each group, since the two may differ.
 */
import { compareTexts } from '@/lib/localization/text-order';
import { pdfCutLength } from '../document-texts';
import { html, type Html } from '../html';
import { orientationWord, plankBars, plankName } from '../plank-bars';
import type { AlumineroPdfData, CuttingOrderPlankGroup, CuttingOrderPlanks, PlankCharge } from '../types';

type PlankTotals = Pick<CuttingOrderPlanks, 'totalDuelas' | 'totalLinear' | 'totalBars'>;

/** The planks of the whole quotation, each length once, and the bars that they are cut from. */
export function cuttingOrderPlanks(data: AlumineroPdfData): Html | null {
  const planks = data.panelFillSummary;
  if (!planks || planks.groups.length === 0) return null;
  // Takes the length alone, so the index that map passes as a second argument cannot reach
  // pdfCutLength as a number of decimals.
  const measure = (length: number) => pdfCutLength(data, length);
  return html`<section class="global shared-planks">
    <h2>PANEL DE RELLENO — OPTIMIZACIÓN GLOBAL</h2>
    <div><b>${totalsText(planks)}</b> · Cobro: ${chargeText(planks)}</div>
    ${planks.groups.map(
      (group) =>
        html`<div class="group">
          <div><b>${plankName(group.type, group.color)}</b> · Cobro: ${chargeText(group)}</div>
          <div>${totalsText(group)}</div>
          ${mergedCuts(group).map(
            ({ count, orientation, length }) =>
              html`<div><b>Cortar ${count} duelas ${orientation}es de ${measure(length)}</b></div>`,
          )}
          ${plankBars(data, group.type, group.bars, (cuts) => cuts.map(measure).join(' + '))}
        </div>`,
    )}
  </section>`;
}

function chargeText({ method, mixedMethods }: PlankCharge): string {
  // Tested first, because with mixed methods no single method describes the charge.
  if (mixedMethods) return 'método propio de cada pieza';
  return method === 'bars' ? 'barras completas' : 'metros usados';
}

const totalsText = ({ totalDuelas, totalLinear, totalBars }: PlankTotals): string =>
  `${totalDuelas} duelas · ${totalLinear.toFixed(2)} m · ${totalBars} barras`;

/** The longest first: the order in which they are cut. */
function mergedCuts({ cuts }: CuttingOrderPlankGroup) {
  const merged = new Map<string, { orientation: string; length: number; count: number }>();
  for (const { orientation: stored, length, count } of cuts) {
    // The key holds the word, not the stored value: a cut without an orientation reads as
    // horizontal and must be added to the horizontal ones of its length.
    const orientation = orientationWord(stored);
    const key = `${orientation}:${length}`;
    merged.set(key, { orientation, length, count: (merged.get(key)?.count ?? 0) + count });
  }
  return [...merged.values()].sort((a, b) => b.length - a.length || compareTexts(a.orientation, b.orientation));
}
