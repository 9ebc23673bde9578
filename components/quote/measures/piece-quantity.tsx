import { useQuote } from '@/components/providers/quote-provider';
import { QuantityStepper } from '@/components/ui/quantity-stepper';

/** The one choice of a measures step that the quotation gets at once. */
export function PieceQuantity({ label }: { label?: string }) {
  const { state, setCantidad } = useQuote();
  return <QuantityStepper value={state.cantidad} onChange={setCantidad} label={label} />;
}
