import { useState, type PropsWithChildren } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

type InputFrameProps = PropsWithChildren<{
  /** A unit, a currency or "%" behind the text. */
  suffix?: string;
  invalid?: boolean;
  style?: StyleProp<ViewStyle>;
  suffixStyle?: StyleProp<TextStyle>;
}>;

/** How the text field inside the frame looks. */
export const INPUT_TEXT = 'min-h-12 min-w-0 flex-1 px-3 text-base text-foreground';

/** The box around a text field; its edge shows which field has the focus. */
export function InputFrame({ suffix, invalid = false, style, suffixStyle, children }: InputFrameProps) {
  const [focused, setFocused] = useState(false);
  const edge = invalid ? 'border-error' : focused ? 'border-primary' : 'border-border';
  return (
    <View
      className={`min-h-12 w-full flex-row items-center rounded-[10px] border bg-surface ${edge}`}
      style={style}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
    >
      {children}
      {suffix ? (
        // Laid over the field's empty right edge: three measures side by side show all their digits.
        <Text className="-ml-3 min-w-10 px-2 text-center text-base text-muted" style={suffixStyle}>
          {suffix}
        </Text>
      ) : null}
    </View>
  );
}
