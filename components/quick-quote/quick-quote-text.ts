import { labelOf, QUICK_GLASS, quickBathConfigs, quickProducts, type QuickChoice } from './quick-choices';

interface QuickQuoteTextInput {
  choice: QuickChoice;
  /** As the user writes lengths and money. */
  width: string;
  height: string;
  price: string;
  taxed: boolean;
}

/** The estimate as a message to the client. The asterisks make bold text in messengers. */
export function quickQuoteText({ choice, width, height, price, taxed }: QuickQuoteTextInput): string {
  const piece =
    choice.product === 'cancel_bano'
      ? [`Config: ${labelOf(quickBathConfigs(), choice.bathConfig)}`]
      : [`Hojas: ${choice.leaves}`, `Vidrio: ${labelOf(QUICK_GLASS, choice.glass)}`];
  return [
    '*Cotización Rápida - Tolvarinesca ORBE*',
    `Producto: ${labelOf(quickProducts(), choice.product)}`,
    `Medidas: ${width} × ${height}`,
    ...piece,
    '',
    `*Precio estimado: ${price}${taxed ? ' (IVA incluido)' : ''}*`,
  ].join('\n');
}
