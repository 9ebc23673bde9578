import { useWindowDimensions } from 'react-native';

/** Larger letters need larger fields and tiles: fewer then stand in a row that wraps. */
export const useLeastWidth = (width: number) => ({ minWidth: width * useWindowDimensions().fontScale });
