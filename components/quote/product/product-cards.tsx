/*
 * Turns a list of product cards into pressable ones and reports the choice made. A card that opens
 * a single choice reports it at once; one with a list unfolds its options beneath it, and a press
 * on one of those reports that option's choice. Which card is unfolded is the only state, so the
 * choice itself has to be kept by the caller.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { ChoiceCard } from '../choice-card';
import type { ProductChoice } from '@/lib/quote/choose-product';
import type { ProductCard, ProductOption } from './product-groups';

interface ProductCardsProps {
  cards: ProductCard[];
  onChoose: (choice: ProductChoice) => void;
}

/** The products of a line. Of the cards with further options one is open at a time. */
export function ProductCards({ cards, onChoose }: ProductCardsProps) {
  const { t } = useLocalization();
  const { primary } = useColors();
  // Holds the card object and is compared by identity below. The caller has to pass the same
  // objects at each drawing, as constants of a module are; rebuilt ones would fold the open card.
  const [open, setOpen] = useState<ProductCard | null>(null);
  return cards.map((card, position) => {
    const { opens, color = primary } = card;
    const look = { title: card.title(t), description: card.description(t), icon: card.icon, color };
    if (!Array.isArray(opens)) return <ChoiceCard key={position} {...look} onPress={() => onChoose(opens)} />;
    const expanded = card === open;
    return (
      <View key={position} className="gap-2">
        <ChoiceCard {...look} expanded={expanded} onPress={() => setOpen(expanded ? null : card)} />
        {expanded ? <ProductOptions options={opens} color={color} onChoose={onChoose} /> : null}
      </View>
    );
  });
}

interface ProductOptionsProps {
  options: ProductOption[];
  color: string;
  onChoose: (choice: ProductChoice) => void;
}

function ProductOptions({ options, color, onChoose }: ProductOptionsProps) {
  const { t } = useLocalization();
  // One option with an icon is enough to stack them all. The 2 and 3 inch windows have none and
  // share a row, while the options of Serie 3500 stand below each other.
  const sideBySide = options.every((option) => option.icon === undefined);
  return (
    <View className={sideBySide ? 'flex-row gap-2' : 'gap-2'}>
      {options.map(({ title, icon, choice }, position) =>
        icon ? (
          <ChoiceCard
            key={position}
            inner
            title={title(t)}
            icon={icon}
            color={color}
            onPress={() => onChoose(choice)}
          />
        ) : (
          <PressArea
            key={position}
            aria-label={title(t)}
            onPress={() => onChoose(choice)}
            className="min-h-14 flex-1 items-center justify-center rounded-2xl border px-3"
            style={{ borderColor: color, backgroundColor: `${color}1F` }}
          >
            <AppText look="label">{title(t)}</AppText>
          </PressArea>
        ),
      )}
    </View>
  );
}
