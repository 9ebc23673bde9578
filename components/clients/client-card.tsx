/*
 * Draws one client of the directory as a pressable row: initial, name, a way to recognise them,
 * number of quotations, last date and total quoted. It is memoised, so a long list redraws a row
 * only when its props change or when one of the hooks inside reports a change.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import type { ClientDirectoryEntry } from '@/lib/history/client-directory';
import { uiText } from '@/lib/localization/ui-text';

interface ClientCardProps {
  client: ClientDirectoryEntry;
  /**
   * Keep this function the same between renders of the list; a new one each time would defeat the
   * memo.
   */
  onPress: () => void;
}

export const ClientCard = memo(function ClientCard({ client, onPress }: ClientCardProps) {
  // A change of language alters no prop, so without this the memoised row would keep its old
  // texts.
  useTextsFollowLanguage();
  // The tile appends two digits of opacity to `primary`, which works only with a six-digit hex
  // colour.
  const { primary, muted } = useColors();
  const { money } = useFormats();
  const { name, phone, project, quoteCount, quotedTotal, lastDate } = client;
  // Destructuring takes a whole character, even one outside the basic range that `name[0]` would
  // cut in half. An empty name gives an empty initial.
  const [initial = ''] = name;
  // Only 1 takes the singular: 0 and 2 both read "cotizaciones". The space belongs to the
  // translated text.
  const quotations = `${quoteCount}${quoteCount === 1 ? uiText(' cotización') : uiText(' cotizaciones')}`;
  return (
    <PressArea
      onPress={onPress}
      className="min-h-[84px] flex-row items-center gap-3 rounded-2xl border border-border bg-surface py-3 pl-3 pr-1"
    >
      <View className="h-11 w-11 items-center justify-center rounded-xl" style={{ backgroundColor: `${primary}18` }}>
        <AppText look="heading" tone="primary">
          {initial.toLocaleUpperCase('es-MX')}
        </AppText>
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="heading" numberOfLines={1}>
          {name}
        </AppText>
        {/* Beside the small lines only: a large amount leaves the name its room. */}
        <View className="flex-row items-center gap-2">
          <View className="flex-1 gap-0.5">
            <AppText look="caption" tone="muted" numberOfLines={1}>
              {phone || project || uiText('Sin teléfono registrado')}
            </AppText>
            <AppText look="caption" tone="muted">
              {`${quotations}${uiText(' · Última: ')}${lastDate || '—'}`}
            </AppText>
          </View>
          <AppText look="label">{money(quotedTotal)}</AppText>
        </View>
      </View>
      <Icon name="chevron-right" color={muted} />
    </PressArea>
  );
});
