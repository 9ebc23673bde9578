import { useQuote } from '@/components/providers/quote-provider';
import { QuantityStepper } from '@/components/ui/quantity-stepper';

interface PieceQuantityProps {
  label?: string;
  onEditingChange: (editing: boolean) => void;
}

/** The one choice of a measures step that the quotation gets at once. */
export function PieceQuantity({ label, onEditingChange }: PieceQuantityProps) {
  const { state, setCantidad } = useQuote();
  const change = (pieces: number) => {
    setCantidad(pieces);
    // As if a field had just been left: the button must stay in its place for the next press.
    onEditingChange(false);
  };
  return <QuantityStepper value={state.cantidad} onChange={change} label={label} />;
}
