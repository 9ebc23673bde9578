import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';
import { roundMoney } from '@/lib/records/rounding';
import { amountLine } from './commercial-blocks';
import { html, type Html } from './html';

interface Deposit {
  deposit: number;
  /** Where the deposit was agreed as a part of the total. */
  percent?: number | string;
  total: number;
  regionalConfig: RegionalConfig;
}

/** What is paid before the work begins, and what is then left to pay. Nothing without a deposit. */
export function depositLines({ deposit, percent, total, regionalConfig }: Deposit): Html | null {
  if (deposit === 0) return null;
  return html`<div class="deposit">
    ${amountLine(`Anticipo${percent ? ` (${percent}%)` : ''}:`, formatMoney(deposit, regionalConfig))}
    ${amountLine('Saldo restante:', formatMoney(roundMoney(total - deposit), regionalConfig), 'balance')}
  </div>`;
}

/** Photos are data addresses. Nothing without any. */
export function projectPhotos(photos: readonly string[]): Html | null {
  if (photos.length === 0) return null;
  return html`<section class="photos">
    <h2>Evidencia Fotografica del Proyecto</h2>
    ${photos.map((photo) => html`<img src="${photo}" alt="" />`)}
  </section>`;
}

/** Room for both to sign. */
export const signatures = (company: string, client: string): Html =>
  html`<section class="signatures">
    ${signature('Prestador del Servicio', company)} ${signature('Cliente', client || 'Nombre del cliente')}
  </section>`;

const signature = (role: string, name: string): Html =>
  html`<div>
    <b>${role}</b>
    <div>${name}</div>
  </div>`;
