/*
 * Paints a single word; `start.mjs` waits for exactly this text.
 */
import { Text } from 'react-native';

export default function EmptyScreen() {
  return <Text>Vacío</Text>;
}
