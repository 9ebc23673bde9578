/** Says which of several buttons is chosen: Android reads the state, browsers the pressed button. */
export const pressedState = (selected: boolean) => ({ accessibilityState: { selected }, 'aria-pressed': selected });
