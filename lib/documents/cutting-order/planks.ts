import type { PanelFillChargeMethod } from '@/lib/engine/types';
import { compareTexts } from '@/lib/localization/text-order';
import { pdfCutLength } from '../document-texts';
import { html, type Html } from '../html';
import { orientationWord, plankBars, plankName } from '../plank-bars';
import type { AlumineroPdfData, CuttingOrderPlankGroup, CuttingOrderPlanks } from '../types';

type PlankTotals = Pick<CuttingOrderPlanks, 'totalDuelas' | 'totalLinear' | 'totalBars'>;

/** The planks of the whole quotation, each length once, and the bars that they are cut from. */
export function cuttingOrderPlanks(data: AlumineroPdfData): Html | null {
  const planks = data.panelFillSummary;
  if (!planks || planks.groups.length === 0) return null;
  const measure = (length: number) => pdfCutLength(data, length);
  const { mixedMethods, method, groups } = planks;
  // The quotation's own method is that of the piece which was edited last, and that one may have no planks.
  const charge = mixedMethods ? 'método propio de cada pieza' : chargeText(groups[0]?.method ?? method);
  return html`<section class="global shared-planks">
    <h2>PANEL DE RELLENO — OPTIMIZACIÓN GLOBAL</h2>
    <div><b>${totalsText(planks)}</b> · Cobro: ${charge}</div>
    ${groups.map(
      (group) =>
        html`<div class="group">
          <div><b>${plankName(group.type, group.color)}</b> · Cobro: ${chargeText(group.method)}</div>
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

const chargeText = (method: PanelFillChargeMethod | undefined): string =>
  method === 'bars' ? 'barras completas' : 'metros usados';

const totalsText = ({ totalDuelas, totalLinear, totalBars }: PlankTotals): string =>
  `${totalDuelas} duelas · ${totalLinear.toFixed(2)} m · ${totalBars} barras`;

/** The longest first: the order in which they are cut. */
function mergedCuts({ cuts }: CuttingOrderPlankGroup) {
  const merged = new Map<string, { orientation: string; length: number; count: number }>();
  for (const { orientation: stored, length, count } of cuts) {
    const orientation = orientationWord(stored);
    const key = `${orientation}:${length}`;
    merged.set(key, { orientation, length, count: (merged.get(key)?.count ?? 0) + count });
  }
  return [...merged.values()].sort((a, b) => b.length - a.length || compareTexts(a.orientation, b.orientation));
}
