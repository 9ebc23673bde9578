import { Alert, AppState } from 'react-native';
import { oneAtATime } from './one-at-a-time';

/**
 * Android drops an alert without a word when it is asked for while the app is in the background, and an open one when
 * it ends the activity. So an alert that no button has answered is put up again whenever the app comes to the front;
 * otherwise all later ones would wait for ever. Android replaces one that is still open.
 */
export const alerts = oneAtATime(({ title, message, buttons }, closed) => {
  const closing = buttons.map((button) => ({
    ...button,
    onPress: () => {
      returns.remove();
      closed();
      button.onPress?.();
    },
  }));
  const putUp = () => Alert.alert(title, message, closing);
  const returns = AppState.addEventListener('change', (state) => {
    if (state === 'active') putUp();
  });
  putUp();
});
