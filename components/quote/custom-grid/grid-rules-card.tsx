/*
 * Lists the rules of a grid in one card, a row for each, with an icon for the direction, the
 * profile's name and the number of bars per leaf.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { CustomGridRule } from '@/lib/quote-design/custom-grid-choice';

/** The bars that the chosen grid adds to each leaf. */
export function GridRulesCard({ rules }: { rules: readonly CustomGridRule[] }) {
  const { primary } = useColors();
  return (
    <SectionCard title={uiText('Elementos configurados')}>
      {rules.map(({ id, profileName, orientation, barsPerLeaf }) => {
        // Whatever isn't horizontal is shown as vertical, in the icon as well as in the text. A
        // horizontal rule with 2 bars reads "Horizontal · 2" and then the words for "per leaf". A
        // rule without a profile name gets the general grid label.
        const horizontal = orientation === 'horizontal';
        return (
          <View key={id} className="flex-row items-center gap-3">
            <Icon name={horizontal ? 'width-wide' : 'height'} color={primary} />
            <View className="flex-1">
              <AppText look="label">{profileName ?? 'Perfil de Cuadrícula'}</AppText>
              <AppText look="caption" tone="muted">
                {`${horizontal ? 'Horizontal' : 'Vertical'} · ${barsPerLeaf}${uiText(' por hoja')}`}
              </AppText>
            </View>
          </View>
        );
      })}
    </SectionCard>
  );
}
