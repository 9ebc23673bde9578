/*
 * Paints one colour sample as a bordered square or circle, 40 units wide by default and 28 when
 * small.
 */
import { View } from 'react-native';

interface SwatchProps {
  color: string;
  /** Planks show a square, glass a circle. */
  square?: boolean;
  small?: boolean;
}

export function Swatch({ color, square = false, small = false }: SwatchProps) {
  return (
    <View
      className={`border border-border ${small ? 'h-7 w-7' : 'h-10 w-10'} ${square ? 'rounded-lg' : 'rounded-full'}`}
      style={{ backgroundColor: color }}
    />
  );
}
