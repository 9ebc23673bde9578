/*
 * Renders one styled word, enough to see whether class names apply.
 */
import { Text } from 'react-native';

export default function Stage() {
  return <Text className="text-primary">Escenario</Text>;
}
