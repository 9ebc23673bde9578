import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';

/** Name of a glyph of the icon font. */
export type IconName = ComponentProps<typeof MaterialIcons>['name'];

interface IconProps extends Pick<ComponentProps<typeof MaterialIcons>, 'color' | 'style'> {
  name: IconName;
  size?: number;
}

/** A glyph is a letter to the system: unless it is hidden, it becomes part of the name of the button around it. */
export function Icon({ size = 24, ...props }: IconProps) {
  return <MaterialIcons aria-hidden size={size} {...props} />;
}
