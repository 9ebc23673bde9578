import type { View } from 'react-native';

/** Android itself lays the dialog that opened last on top. */
export function raiseDialog(_content: View | null): void {}
