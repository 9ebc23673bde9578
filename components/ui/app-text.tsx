import { Text, type TextProps } from 'react-native';

const LOOKS = {
  title: 'text-xl font-extrabold',
  heading: 'text-[17px] leading-6 font-bold',
  body: 'text-base',
  label: 'text-sm font-semibold',
  caption: 'text-[13px] leading-[18px]',
  /** A few words in capitals over a title. */
  eyebrow: 'text-[13px] leading-[18px] font-bold tracking-wider',
};

const TONES = {
  foreground: 'text-foreground',
  muted: 'text-muted',
  primary: 'text-primary',
  success: 'text-success',
  warning: 'text-warning',
  error: 'text-error',
  /** On a filled button or badge. */
  onFill: 'text-background',
};

interface AppTextProps extends TextProps {
  look?: keyof typeof LOOKS;
  tone?: keyof typeof TONES;
}

/** Text in one of the five sizes of the app. An alert or a status is read out when it appears or changes. */
export function AppText({ look = 'body', tone = 'foreground', className = '', ...props }: AppTextProps) {
  // For Android a role is only a name; the browser reads out either way.
  const live = props.role === 'alert' || props.role === 'status' ? 'polite' : undefined;
  return <Text accessibilityLiveRegion={live} {...props} className={`${LOOKS[look]} ${TONES[tone]} ${className}`} />;
}
