/*
 * The catalog of products as plain data. A line has a title and cards, and a card holds either one
 * choice or a list of options with a choice each; the drawing tells the two apart by whether it
 * finds an array. productGroup picks the group of a line and falls back to the national cards
 * under a general title. Texts are functions, so they are worked out when a card is drawn and not
 * when the module loads.
 */
import type { IconName } from '@/components/ui/icon';
import type { LineCategory } from '@/lib/engine/piece-choices';
import type { Translator } from '@/lib/localization/types';
import { uiText } from '@/lib/localization/ui-text';
import { ownValue } from '@/lib/records/own-value';
import type { ProductChoice } from '@/lib/quote/choose-product';

/** Catalog texts need the translator; the names of series and of some products are the same in every language. */
type Text = (t: Translator) => string;

export interface ProductOption {
  title: Text;
  /** Options without one are short enough to stand side by side. */
  icon?: IconName;
  /**
   * Handed on as it stands when the option is pressed, so whatever tells it from its neighbours
   * has to be in here and not just in the title.
   */
  choice: ProductChoice;
}

export interface ProductCard {
  title: Text;
  description: Text;
  icon: IconName;
  /** Of the series; the national products take the theme's primary colour. */
  color?: string;
  /** What the card chooses, or the options that it opens. */
  opens: ProductChoice | ProductOption[];
}

interface ProductGroup {
  title: Text;
  cards: ProductCard[];
}

/**
 * Unlike those of the other two lists, these choices name no `linea`. Both sliding windows are the
 * same product and differ only in `pulgadas`. The list also serves a line that isn't known.
 */
const NATIONAL: ProductCard[] = [
  {
    title: () => uiText('Ventanas y Canceles Corredizos'),
    description: () => uiText('Ventanas corredizas de 2 y 3 pulgadas'),
    icon: 'window',
    opens: [
      {
        title: () => uiText('2 Pulgadas'),
        choice: { pulgadas: '2_pulgadas', producto: 'ventana_corrediza' },
      },
      {
        title: () => uiText('3 Pulgadas'),
        choice: { pulgadas: '3_pulgadas', producto: 'ventana_corrediza' },
      },
    ],
  },
  {
    title: (t) => t('product.bathEnclosure'),
    description: () => uiText('Altura editable · recomendada 190.5 cm con plástico de 180 cm'),
    icon: 'shower',
    opens: { producto: 'cancel_bano' },
  },
  {
    title: (t) => t('product.lightDoor'),
    description: () => uiText('Puerta abatible de aluminio - 1 o 2 hojas'),
    icon: 'door-front',
    opens: { producto: 'puerta_abatible' },
  },
  {
    title: (t) => t('product.fixedWindow'),
    description: () => uiText('Ventana fija sin hojas corredizas'),
    icon: 'crop-square',
    opens: { producto: 'ventana_fija' },
  },
];

/**
 * The count goes into the title and the choice alike, so the two can't drift apart: sliding3500(3)
 * is titled with a 3 and chooses `hojas: 3`.
 */
const sliding3500 = (hojas: number): ProductOption => ({
  title: (t) => `${hojas} ${t('document.sheets')}`,
  icon: 'view-carousel',
  choice: { linea: 'serie_3500', producto: 'corrediza_3500', hojas },
});

/**
 * Each choice names its series besides the product. 'ventana_corrediza' needs that: Serie 4600 and
 * the national sliding windows share it, so the product alone wouldn't tell them apart.
 */
const SPANISH: ProductCard[] = [
  {
    title: () => 'Serie 4600',
    description: () => uiText('Corrediza - Todas las hojas corren'),
    icon: 'window',
    color: '#3B82F6',
    opens: { linea: 'serie_4600', producto: 'ventana_corrediza' },
  },
  {
    title: () => 'Serie 3500',
    description: () => uiText('Corrediza - 2, 3, 4 hojas y fijo tubular'),
    icon: 'view-carousel',
    color: '#14B8A6',
    opens: [
      sliding3500(2),
      sliding3500(3),
      sliding3500(4),
      {
        // A product of its own within the series, so it takes no leaf count as the sliding ones
        // above do.
        title: () => uiText('Fijo Tubular'),
        icon: 'crop-square',
        choice: { linea: 'serie_3500', producto: 'fijo_tubular_3500' },
      },
    ],
  },
  {
    // Here the leaf count is settled by the product: one and two leaves are separate products, and
    // no choice carries `hojas` as those of Serie 3500 do.
    title: () => 'Serie 1400',
    description: () => uiText('Abatible - Ventanas y puertas'),
    icon: 'window',
    color: '#A855F7',
    opens: [
      {
        title: () => uiText('Ventana 1 hoja'),
        icon: 'window',
        choice: { linea: 'serie_1400', producto: 'ventana_abatible_1400' },
      },
      {
        title: () => uiText('Ventana 2 hojas'),
        icon: 'window',
        choice: { linea: 'serie_1400', producto: 'ventana_2hojas_1400' },
      },
      {
        title: () => uiText('Puerta 1 hoja'),
        icon: 'door-front',
        choice: { linea: 'serie_1400', producto: 'puerta_1hoja_1400' },
      },
      {
        title: () => uiText('Puerta 2 hojas'),
        icon: 'door-front',
        choice: { linea: 'serie_1400', producto: 'puerta_2hojas_1400' },
      },
      {
        title: () => 'Puerta Monumental',
        icon: 'door-front',
        choice: { linea: 'serie_1400', producto: 'puerta_monumental_1400' },
      },
    ],
  },
  {
    title: () => 'Serie 4000',
    description: () => uiText('Oscilobatiente - Ventanas y puertas'),
    icon: 'window',
    color: '#F59E0B',
    opens: [
      {
        title: () => uiText('Ventana 1 hoja'),
        icon: 'window',
        choice: { linea: 'serie_4000', producto: 'ventana_1hoja_4000' },
      },
      {
        title: () => uiText('Ventana 2 hojas'),
        icon: 'window',
        choice: { linea: 'serie_4000', producto: 'ventana_2hojas_4000' },
      },
      {
        title: () => uiText('Puerta 1 hoja'),
        icon: 'door-front',
        choice: { linea: 'serie_4000', producto: 'puerta_1hoja_4000' },
      },
      {
        title: () => uiText('Puerta 2 hojas'),
        icon: 'door-front',
        choice: { linea: 'serie_4000', producto: 'puerta_2hojas_4000' },
      },
    ],
  },
  {
    // One press chooses it although it comes with several leaf counts: the choice names no `hojas`
    // and so leaves the count open.
    title: () => 'Serie 8500',
    description: () => uiText('Corrediza pesada - 2, 3, 4, 6 hojas'),
    icon: 'window',
    color: '#F43F5E',
    opens: { linea: 'serie_8500', producto: 'corrediza_8500' },
  },
];

/**
 * Each series has a single product, so neither card unfolds.
 */
const ZODEDIVU: ProductCard[] = [
  {
    title: () => 'Serie 50',
    description: () => uiText('Puerta abatible residencial - 1 hoja'),
    icon: 'window',
    color: '#2DD4BF',
    opens: { linea: 'serie_50', producto: 'puerta_1hoja_serie50' },
  },
  {
    title: () => 'Serie 80 Premium',
    description: () => uiText('Corrediza premium - 2, 3, 4 hojas'),
    icon: 'window',
    color: '#60A5FA',
    opens: { linea: 'serie_80', producto: 'corrediza_serie80' },
  },
];

/**
 * The Record type makes the compiler ask for a group as soon as LineCategory gains a value. It
 * can't vouch for a stored category at run time, which is why the lookup below has a fallback.
 */
const GROUPS: Record<LineCategory, ProductGroup> = {
  nacional: { title: () => 'Línea Nacional', cards: NATIONAL },
  espanola: { title: () => 'Línea Española', cards: SPANISH },
  zodedivu: { title: () => 'Línea Zodedivu', cards: ZODEDIVU },
};

/**
 * Titled with the request to select a product, so that the page doesn't name a line that the
 * quotation didn't choose. The cards are the very objects of the national line.
 */
const UNKNOWN_LINE: ProductGroup = { title: (t) => t('quote.selectProduct'), cards: NATIONAL };

/** What the chosen line offers. A quotation from another device may name any line. */
export const productGroup = (category: LineCategory): ProductGroup => ownValue(GROUPS, category) ?? UNKNOWN_LINE;
