/*
 * Writes a budget as plain text and hands it to the share sheet of the device. The text is built
 * by a function of its own, which touches neither the platform nor the alerts and can therefore be
 * tested alone. Amounts come from budgetFigures, as in the saved quotation, so both agree.
 */
import { messageOf } from '@/lib/localization/error-text';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { sharing } from '@/lib/platform/share';
import { budgetFigures, conceptAmount, type Budget, type BudgetSettings } from './budget';

/** Sends the budget as a message. Never fails. */
export async function shareBudget(budget: Budget, settings: BudgetSettings): Promise<void> {
  // The text is built inside the try as well, so an error in the figures ends in the same alert as
  // a failed share.
  try {
    const title = uiText('Compartir presupuesto personalizado');
    // Without the await a rejected share would slip past the catch below.
    await sharing.shareText(budgetShareText(budget, settings), { title });
  } catch (error) {
    console.error('Share error:', error);
    alerts.show(uiText('No se pudo compartir'), messageOf(error, uiText('Intenta de nuevo.')));
  }
}

/** Spanish in every language. */
export function budgetShareText(budget: Budget, settings: BudgetSettings): string {
  const { completeConcepts, subtotal, taxAmount, total } = budgetFigures(budget, settings);
  const money = (amount: number) => formatMoney(amount, settings.regionalConfig);
  const { nombre } = budget.client;
  // An empty string gives a blank line, whereas an empty spread leaves no line at all; that is how
  // the client and the tax vanish without a gap. The tax line follows the switch and not the
  // amount, so a rate of 0 with the switch on still prints a tax of zero.
  return [
    `Presupuesto Personalizado - ${budget.brandName}`,
    ...(nombre ? [`Cliente: ${nombre}`] : []),
    '',
    ...completeConcepts.map(
      (concept) =>
        `${concept.cantidad}x ${concept.descripcion} - ${money(concept.precioUnitario)} c/u = ${money(conceptAmount(concept))}`,
    ),
    '',
    `Subtotal: ${money(subtotal)}`,
    ...(budget.ivaActivo ? [`IVA: ${money(taxAmount)}`] : []),
    `TOTAL: ${money(total)}`,
  ].join('\n');
}
