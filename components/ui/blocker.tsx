import { AppText } from './app-text';

/** Over a button that waits: what is still to be done. */
export const Blocker = ({ text }: { text?: string | null }) =>
  text ? (
    <AppText look="label" tone="error" role="alert" className="text-center">
      {text}
    </AppText>
  ) : null;
