import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { useColors } from './use-colors';

/** Largest type, and the length of text that still fits a third of the screen with it. */
const LARGEST = 22;
const FITTING_LENGTH = 11;

/** Browsers tear "Hojas/tramos" anywhere but at its stroke. */
const MAY_BREAK = '/\u200B';

interface FigureTileProps {
  value: string;
  label: string;
  /** Of figure and icon. */
  color?: string;
  icon?: IconName;
  /** Tinted, to stand out among its neighbours. */
  accented?: boolean;
  /** Its width and the space beside its text. */
  className?: string;
}

/** A figure over its caption: how many, how much. */
export function FigureTile({
  value,
  label,
  color,
  icon,
  accented = false,
  className = 'flex-1 px-1',
}: FigureTileProps) {
  const colors = useColors();
  const ink = color ?? (accented ? colors.primary : colors.foreground);
  const fontSize = value.length > FITTING_LENGTH ? (LARGEST * FITTING_LENGTH) / value.length : LARGEST;
  return (
    <View
      className={`items-center rounded-2xl border border-border bg-surface py-3 ${className}`}
      style={accented ? { backgroundColor: `${colors.primary}14`, borderColor: colors.primary } : undefined}
    >
      {icon ? <Icon name={icon} size={22} color={ink} /> : null}
      <View className="h-7 justify-center">
        <AppText className="font-extrabold" style={{ fontSize, color: ink }} numberOfLines={1} adjustsFontSizeToFit>
          {value}
        </AppText>
      </View>
      <AppText
        look="caption"
        tone="muted"
        className="text-center"
        style={{ fontSize: 12 }}
        // A single long word would be torn.
        numberOfLines={/[ /]/.test(label) ? 2 : 1}
        adjustsFontSizeToFit
      >
        {label.replace('/', MAY_BREAK)}
      </AppText>
    </View>
  );
}
