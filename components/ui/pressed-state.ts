/** Says which of several buttons is chosen: Android reads the state, browsers the pressed button. */
export const pressedState = (selected: boolean) => ({ accessibilityState: { selected }, 'aria-pressed': selected });

/** The same for one of several options of which exactly one holds. */
export const checkedState = (checked: boolean) => ({ role: 'radio', 'aria-checked': checked }) as const;
