/*
 * Translates a fixed set of symbol names into glyph names and leaves the drawing to `Icon`,
 * passing size, colour and style through unchanged.
 */
import type { ComponentProps } from 'react';
import { Icon, type IconName } from './icon';

/**
 * `satisfies` checks each glyph name against `IconName` yet keeps the keys literal. Annotated as a
 * plain `Record<string, IconName>`, the table would let `IconSymbolName` accept any string.
 */
const ICON_SYMBOL_MAPPING = {
  'house.fill': 'home',
  'paperplane.fill': 'send',
  'chevron.left.forwardslash.chevron.right': 'code',
  'chevron.right': 'chevron-right',
  'doc.text.fill': 'description',
  'bolt.fill': 'flash-on',
  'clock.fill': 'history',
  scissors: 'content-cut',
  'gearshape.fill': 'settings',
  'plus.circle.fill': 'add-circle',
  'arrow.left': 'arrow-back',
  'checkmark.circle.fill': 'check-circle',
  'xmark.circle.fill': 'cancel',
  'square.and.arrow.up': 'share',
  'printer.fill': 'print',
  'person.fill': 'person',
  'phone.fill': 'phone',
  'mappin.circle.fill': 'location-on',
  'note.text': 'note',
  'building.2.fill': 'business',
  'ruler.fill': 'straighten',
  'chart.bar.fill': 'bar-chart',
  'trash.fill': 'delete',
  pencil: 'edit',
  magnifyingglass: 'search',
  'info.circle.fill': 'info',
  'exclamationmark.triangle.fill': 'warning',
} as const satisfies Record<string, IconName>;

export type IconSymbolName = keyof typeof ICON_SYMBOL_MAPPING;

/**
 * `name` is taken out of the props of `Icon` first, since its type there is a glyph name, which
 * conflicts with the keys used here.
 */
interface IconSymbolProps extends Omit<ComponentProps<typeof Icon>, 'name'> {
  name: IconSymbolName;
}

/** An icon by the name that the tab bar and the theme preview know. Screens take `Icon`, which has every glyph of the font. */
export function IconSymbol({ name, ...props }: IconSymbolProps) {
  return <Icon name={ICON_SYMBOL_MAPPING[name]} {...props} />;
}
