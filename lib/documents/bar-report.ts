/*
 * Renders a bar cutting plan as a complete HTML page. barReportPage derives one measure function
 * from the preferences and hands it, along with money, to profileSection, which passes it on to
 * barLines, so lengths have the same unit and precision throughout. The plan's totals are in
 * metres while bars and cuts are in centimetres; totals are therefore converted just before they
 * are written. The inner parts stay Html until the page takes the text of the whole.
 */
import type { OptimizedBar } from '@/lib/engine/bars/bar-types';
import { remnantText, type BarPlan, type BarPlanProfile } from '@/lib/tools/bar-run';
import { pdfMeasure, withCutPrecision, type DocumentPreferences } from './document-texts';
import { html, type Html } from './html';

/** How the user has lengths and money written. */
interface Formats {
  /**
   * Takes centimetres, so a length in metres has to be multiplied by 100 first.
   */
  measure: (centimeters: number) => string;
  money: (amount: number) => string;
}

/** The bar optimiser's result on paper. Its texts are Spanish in every language. */
export function barReportPage(
  plan: BarPlan,
  { money, ...preferences }: DocumentPreferences & Pick<Formats, 'money'>,
): string {
  // Lengths on this page are cut by, so a coarse inch precision is refined: eighths become
  // sixteenths.
  const toCutBy = withCutPrecision(preferences);
  const measure = (centimeters: number) => pdfMeasure(toCutBy, centimeters);
  const { totals, totalBars, barLengthCm, thresholdCm } = plan;
  // A total of 6.1 m reaches measure as 610 cm.
  const meters = (length: number) => measure(length * 100);
  // Pairs of value and label, in the order they are printed. The const assertion keeps them as
  // tuples, so that the destructuring below knows both positions.
  const figures = [
    [totalBars, 'Barras'],
    [meters(totals.totalPurchased), 'Comprado'],
    [meters(totals.totalUsed), 'Utilizado'],
    [`${totals.efficiencyPercent.toFixed(1)}%`, 'Eficiencia'],
    [meters(totals.reusableLength), `Retazo reutilizable ≥ ${measure(thresholdCm)}`],
    [meters(totals.realWaste), 'Desperdicio real'],
    [money(totals.totalPurchasedCost), 'Material comprado'],
    [money(totals.realWasteCost), 'Costo desperdicio'],
  ] as const;
  return html`<!doctype html>
    <html lang="es">
      <head>
        <meta charset="utf-8" />
        <style>
          ${STYLES}
        </style>
      </head>
      <body>
        <h1>Optimizador de Cortes - TOLVARINESCA ERP</h1>
        <p>Barra comercial: ${measure(barLengthCm)}</p>
        <div class="figures">${figures.map(([value, label]) => html`<div><b>${value}</b> ${label}</div>`)}</div>
        ${plan.profiles.map((profile) => profileSection(profile, plan, { measure, money }))}
      </body>
    </html>`.text;
}

/** Bars keep their colours in print, as the lengths on them are white; the lines of one bar stay on one page. */
const STYLES = `
  @page { margin: 24px; }
  body { font-family: Arial, sans-serif; margin: 0; color: #11181c; font-size: 13px; }
  h1 { font-size: 20px; }
  h2 { font-size: 16px; margin: 20px 0 4px; break-after: avoid; }
  p { margin: 4px 0; }
  .figures { display: flex; gap: 6px; margin: 12px 0; }
  .figures div { flex: 1; border: 1px solid #d7dde2; border-radius: 6px; padding: 6px; font-size: 11px; }
  .figures b { display: block; font-size: 13px; }
  .summary { break-after: avoid; }
  .bar { break-inside: avoid; margin: 8px 0; font-size: 12px; }
  .strip { display: flex; height: 24px; overflow: hidden; background: #e8e8e8; print-color-adjust: exact; -webkit-print-color-adjust: exact; }
  .strip div { box-sizing: border-box; flex: none; overflow: hidden; white-space: nowrap; text-align: center; line-height: 24px; font-size: 10px; color: #fff; background: #0a7ea4; border-right: 1px solid #fff; }
  .cuts { color: #687076; font-size: 10px; }
`;

/**
 * Needs the whole plan besides the profile, because the bars are drawn in proportion to the plan's
 * bar length and remnantText reads the plan as well. The plural is dropped for exactly one bar, so
 * none reads "0 barras".
 */
function profileSection(profile: BarPlanProfile, plan: BarPlan, { measure, money }: Formats): Html {
  const { nombre, finish, result, totals } = profile;
  const meters = (length: number) => measure(length * 100);
  return html`
    <h2>${nombre} · ${finish} (${result.totalBarras} barra${result.totalBarras === 1 ? '' : 's'})</h2>
    <p class="summary">
      Comprado: ${meters(totals.totalPurchased)} · Utilizado: ${meters(totals.totalUsed)} · Reutilizable:
      ${meters(totals.reusableLength)} (${money(totals.reusableValue)}) · Desperdicio: ${meters(totals.realWaste)}
      (${money(totals.realWasteCost)})
    </p>
    ${result.barras.map((bar) => barLines(bar, nombre, plan, measure))}
  `;
}

/**
 * Each cut takes its share of the commercial bar's width: 150 cm of a 610 cm bar are about 24.6%.
 * What the cuts leave free shows the strip's grey background. The styles forbid the pieces to
 * shrink and count their border within the width, without which the proportions would be off. A
 * label too long for a narrow piece is clipped, but the line beneath repeats the lengths in full.
 * There map also passes the index to measure, which ignores it; a second parameter added to
 * measure would receive it.
 */
const barLines = (bar: OptimizedBar, profile: string, plan: BarPlan, measure: Formats['measure']) =>
  html`<div class="bar">
    <p><b>Barra ${bar.barraIndex}</b> — ${remnantText(bar, profile, plan, measure)}</p>
    <div class="strip">
      ${bar.cortes.map((cut) => html`<div style="width: ${(cut / plan.barLengthCm) * 100}%">${measure(cut)}</div>`)}
    </div>
    <p class="cuts">${bar.cortes.map(measure).join(' + ')}</p>
  </div>`;
