import { Alert } from 'react-native';
import { oneAtATime } from './one-at-a-time';

// Android would replace an open alert by the next one, and the first one's question would stay unanswered.
export const alerts = oneAtATime(({ title, message, buttons }, closed) => {
  const closing = buttons.map((button) => ({
    ...button,
    onPress: () => {
      closed();
      button.onPress?.();
    },
  }));
  Alert.alert(title, message, closing, { onDismiss: closed });
});
