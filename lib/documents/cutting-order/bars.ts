/*
 * Prints the bars for the whole quotation: three totals, a block for each profile group, then the
 * accessory bars, which have no cuts. Totals and bar counts are printed as given, not summed here.
 * Within a group, neighbouring bars with the same printed line are folded into one line with a
 * count. Each line shows the cuts, what is left and the share of the bar that is used.
 */
import type { ManualBarGroup, OptimizedBar, ProjectBarGroup } from '@/lib/engine/bars/bar-types';
import { HEAD_TRIM } from '@/lib/engine/bars/bars';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { DOCUMENT_COLOR_LABELS, labelOf } from '../document-labels';
import { pdfCutLength, pdfCutLengths, pdfUnitSymbol, type DocumentPreferences } from '../document-texts';
import { accessoryFinishLabel } from '../door-accessory-texts';
import { html, type Html } from '../html';
import { overlongCut } from '../plank-bars';
import type { CuttingOrderBars } from '../types';

/** What a standard bar gives, in centimetres. */
const USABLE_BAR = STANDARD_BAR - HEAD_TRIM;
/** The workshop keeps a remnant that is longer, in centimetres. */
const WASTE = 50;

/** The bars of the whole quotation, each with its cuts and what it leaves. */
export function cuttingOrderBars(data: DocumentPreferences, bars: CuttingOrderBars | undefined): Html | null {
  // Either list alone is enough for the section, so a quotation with accessory bars only still
  // shows its totals.
  if (!bars || bars.grupos.length + bars.manualGroups.length === 0) return null;
  const { grupos, manualGroups, totalBarras, totalUtilizadoCm, totalDesperdicioCm } = bars;
  return html`<section class="global">
    <h2>OPTIMIZACIÓN DE BARRAS - ${totalBarras} barras totales</h2>
    <div class="tiles">
      ${tile('bought', `${totalBarras}`, 'Barras')}
      ${tile('used', pdfCutLength(data, totalUtilizadoCm, 0), 'Utilizado')}
      ${tile('left', pdfCutLength(data, totalDesperdicioCm, 0), 'Sobrante')}
    </div>
    ${grupos.map((group) => barGroup(data, group))} ${accessoryBars(manualGroups)}
  </section>`;
}

const tile = (kind: string, value: string, label: string): Html =>
  html`<div class="${kind}">
    <b>${value}</b>
    <div>${label}</div>
  </div>`;

function barGroup(data: DocumentPreferences, group: ProjectBarGroup): Html {
  const { perfil, linea, color, cantidadBarras } = group;
  return html`<div class="group">
    <div class="line profile">
      <span><b>${perfil} (${linea})</b> ${labelOf(DOCUMENT_COLOR_LABELS, color)}</span>
      <b>${cantidadBarras} barra(s)</b>
    </div>
    ${equalBars(data, group).map(({ bar, count }) => barLine(data, group, bar, count))}
  </div>`;
}

/** Neighbours that would print the same: of twelve equal windows nobody reads one bar twenty times. */
function equalBars(data: DocumentPreferences, group: ProjectBarGroup) {
  const runs: { bar: OptimizedBar; printed: string; count: number }[] = [];
  for (const bar of group.optimizer.barras) {
    // Bars are compared by what they print, with a count of 1 so that the count cannot make two
    // lines differ. Remainders of 5.1 and 5.2 cm both print as 5cm, so with equal cuts such bars
    // are folded together.
    const printed = String(barLine(data, group, bar, 1));
    const last = runs.at(-1);
    // Looking at the last run only keeps the bars in their order; an equal bar further on starts a
    // new line.
    if (last?.printed === printed) last.count += 1;
    else runs.push({ bar, printed, count: 1 });
  }
  return runs;
}

function barLine(
  data: DocumentPreferences,
  { perfil, usableCm = USABLE_BAR }: ProjectBarGroup,
  { cortes, sobrante }: OptimizedBar,
  count: number,
): Html {
  // The share is of the usable length, not of the full bar: with 300 cm left of 605 it is 305 ÷
  // 605, so 50%. A negative remainder takes it above 100: -95.3 cm gives 116%.
  const usedPercent = Math.round(((usableCm - sobrante) / usableCm) * 100);
  const left = `${pdfCutLength(data, sobrante, 0, false)}${pdfUnitSymbol(data)}`;
  return html`<div class="line">
      <span>${count > 1 && `${count} × `}Barra: ${pdfCutLengths(data, cortes)}</span>
      <span class="${sobrante > WASTE ? 'remnant' : 'waste'}">${left} sob. (${usedPercent}%)</span>
    </div>
    ${sobrante < 0 ? overlongCut(data, perfil, cortes, usableCm) : null}`;
}

function accessoryBars(groups: ManualBarGroup[]): Html | null {
  if (groups.length === 0) return null;
  return html`<div class="group accessory-bars">
    <h2>Barras manuales de accesorios — sin cálculo de cortes</h2>
    ${groups.map(
      ({ perfil, linea, color, cantidadBarras, longitudBarraCm }) =>
        html`<div class="line">
          <span>${perfil} · ${linea} · ${accessoryFinishLabel(color)}</span>
          <b>${cantidadBarras} barra(s) de ${(longitudBarraCm / 100).toFixed(2)} m</b>
        </div>`,
    )}
  </div>`;
}
