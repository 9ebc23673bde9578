import type { ManualBarGroup, OptimizedBar, ProjectBarGroup } from '@/lib/engine/bars/bar-types';
import { HEAD_TRIM, STANDARD_BAR } from '@/lib/engine/bars/bars';
import { overlongCutMessage } from '@/lib/engine/bars/overlong-cut';
import { DOCUMENT_COLOR_LABELS, labelOf } from '../document-labels';
import { html, type Html } from '../html';
import type { CuttingOrderBars } from '../types';

/** What a bar gives, in centimetres. A custom line's bars are measured against it too. */
const USABLE_BAR = STANDARD_BAR - HEAD_TRIM;
/** The workshop keeps a remnant that is longer, in centimetres. */
const WASTE = 50;

/** The bars of the whole quotation, each with its cuts and what it leaves. */
export function cuttingOrderBars(bars: CuttingOrderBars | undefined): Html | null {
  if (!bars || bars.grupos.length + bars.manualGroups.length === 0) return null;
  const { grupos, manualGroups, totalBarras, totalUtilizadoCm, totalDesperdicioCm } = bars;
  return html`<section class="global">
    <h2>OPTIMIZACIÓN DE BARRAS - ${totalBarras} barras totales</h2>
    <div class="tiles">
      ${tile('bought', `${totalBarras}`, 'Barras')} ${tile('used', wholeCentimeters(totalUtilizadoCm), 'Utilizado')}
      ${tile('left', wholeCentimeters(totalDesperdicioCm), 'Sobrante')}
    </div>
    ${grupos.map(barGroup)} ${accessoryBars(manualGroups)}
  </section>`;
}

const wholeCentimeters = (length: number): string => `${Math.round(length)} cm`;

const tile = (kind: string, value: string, label: string): Html =>
  html`<div class="${kind}">
    <b>${value}</b>
    <div>${label}</div>
  </div>`;

const barGroup = ({ perfil, linea, color, cantidadBarras, optimizer }: ProjectBarGroup): Html =>
  html`<div class="group">
    <div class="line profile">
      <span><b>${perfil} (${linea})</b> ${labelOf(DOCUMENT_COLOR_LABELS, color)}</span>
      <b>${cantidadBarras} barra(s)</b>
    </div>
    ${optimizer.barras.map((bar) => barLine(perfil, bar))}
  </div>`;

function barLine(perfil: string, { cortes, sobrante }: OptimizedBar): Html {
  const usedPercent = Math.round(((USABLE_BAR - sobrante) / USABLE_BAR) * 100);
  const longest = Math.max(...cortes);
  return html`<div class="line">
      <span>Barra: ${cortes.map((length) => length.toFixed(1)).join(' + ')} cm</span>
      <span class="${sobrante > WASTE ? 'remnant' : 'waste'}">${Math.round(sobrante)}cm sob. (${usedPercent}%)</span>
    </div>
    ${sobrante < 0 ? html`<div class="overlong">${overlongCutMessage(perfil, longest, USABLE_BAR)}</div>` : null}`;
}

function accessoryBars(groups: ManualBarGroup[]): Html | null {
  if (groups.length === 0) return null;
  return html`<div class="group accessory-bars">
    <h2>Barras manuales de accesorios — sin cálculo de cortes</h2>
    ${groups.map(
      ({ perfil, linea, color, cantidadBarras, longitudBarraCm }) =>
        html`<div class="line">
          <span>${perfil} · ${linea} · ${color}</span>
          <b>${cantidadBarras} barra(s) de ${(longitudBarraCm / 100).toFixed(2)} m</b>
        </div>`,
    )}
  </div>`;
}
