export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface Alerts {
  /** Up to three buttons; without any, one that closes the alert. A second alert waits until the first is closed. */
  show(title: string, message?: string, buttons?: AlertButton[]): void;
}
