/*
 * Shows two cards for laminated glass, one of two panes and one of three, and edits the choices
 * that its parent holds. Nothing is kept in local state: each tap or typed price becomes a
 * function that goes up through onChange, and the new laminated value comes back down as a prop.
 * On each render a card prices its own composition with the current settings, then draws its
 * layers, its summary text and its price breakdown from that one result, so these agree with each
 * other.
 */
import { vars } from 'nativewind';
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Chip } from '@/components/ui/choices';
import { Icon } from '@/components/ui/icon';
import { IconButton } from '@/components/ui/icon-button';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { formatLaminatedComposition, getLaminatedGlassPriceBreakdown } from '@/lib/engine/glass/laminated-glass';
import type { LaminatedGlassConfig, LaminatedLayer } from '@/lib/engine/types';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import {
  changeComposition,
  changeLayer,
  nextThickness,
  pricedComposition,
  type LaminatedChoices,
  type LayerCount,
} from '@/lib/quote-design/laminated-choices';
import type { Change } from './use-fill-step';

interface LaminatedCompositionsProps {
  /**
   * Holds both compositions side by side, keyed by their number of layers, and the number of the
   * selected one. Touching one card therefore leaves the other's typed price in place.
   */
  laminated: LaminatedChoices;
  /**
   * Takes a function of the held value instead of a finished value. Handlers should build on the
   * argument they receive, because the laminated prop may be one render old when two taps come
   * quickly.
   */
  onChange: Change<LaminatedChoices>;
}

/** A composition of two layers and one of three; whichever was touched last is the piece's. */
export function LaminatedCompositions(props: LaminatedCompositionsProps) {
  const { primary } = useColors();
  return (
    <View className="gap-3">
      <CompositionCard {...props} layers={2} accent={primary} />
      <CompositionCard {...props} layers={3} accent="#8B5CF6" />
    </View>
  );
}

interface CompositionCardProps extends LaminatedCompositionsProps {
  /**
   * Serves as the key into laminated.compositions and is also what laminated.selected is compared
   * with, so it identifies the card as well as giving its size.
   */
  layers: LayerCount;
  /**
   * Has to be a hex colour of six digits, because two more are appended for the alpha: #8B5CF6
   * becomes #8B5CF614, about 8 % opaque.
   */
  accent: string;
}

function CompositionCard({ laminated, onChange, layers, accent }: CompositionCardProps) {
  const { settings } = useApp();
  const { surface, border, muted } = useColors();
  const selected = laminated.selected === layers;
  // Priced for this card's own number of layers whether or not it is selected, so both cards can
  // show a total to compare before the user picks one.
  const glass = pricedComposition(laminated, layers, settings);
  const title = `${uiText('Laminado de ')}${layers} vidrios`;
  // Passes no change of its own, so the layers and price are not edited here. The header uses it
  // on a tap and the price field on focus, which means that entering the field already picks this
  // card, before anything is typed.
  const select = () => onChange((held) => changeComposition(held, layers));
  return (
    <View
      role="group"
      aria-label={title}
      className="gap-3 rounded-2xl border p-4"
      // The controls inside take the card's accent for the theme's.
      style={[
        vars({ '--color-primary': accent }),
        { borderColor: selected ? accent : border, backgroundColor: selected ? `${accent}14` : surface },
      ]}
    >
      <PressArea
        aria-label={`${title}. ${formatLaminatedComposition(glass)}`}
        {...pressedState(selected)}
        onPress={select}
        className="min-h-12 flex-row items-center gap-3"
      >
        <View className="flex-1">
          <AppText look="heading">{title}</AppText>
          <AppText tone="muted">{formatLaminatedComposition(glass)}</AppText>
        </View>
        <Icon name={selected ? 'check-circle' : 'radio-button-unchecked'} color={selected ? accent : muted} />
      </PressArea>
      {glass.capas.map((layer, index) => (
        <LayerBox
          // The number of layers never changes.
          key={index}
          name={`${uiText('Vidrio ')}${index + 1}`}
          layer={layer}
          onChange={(change) => onChange((held) => changeLayer(held, layers, index, change))}
        />
      ))}
      <AmountField
        label={uiText('Precio base/m²')}
        value={laminated.compositions[layers].priceText}
        onFocus={select}
        onChangeText={(priceText) => onChange((held) => changeComposition(held, layers, { priceText }))}
      />
      <PriceBreakdown glass={glass} />
    </View>
  );
}

interface LayerBoxProps {
  /**
   * Visible heading of the box and also the name of its group for screen readers, which tells
   * apart the equal buttons of the layers.
   */
  name: string;
  layer: LaminatedLayer;
  /**
   * Receives a function from the newest layer to just the fields that differ. The card adds the
   * number of layers and the index, so a box does not know which layer it edits.
   */
  onChange: (change: (layer: LaminatedLayer) => Partial<LaminatedLayer>) => void;
}

function LayerBox({ name, layer, onChange }: LayerBoxProps) {
  // Called while rendering with a direction, it returns the handler for the press. The thickness
  // is read from the layer handed in at the time of the change, not from the prop, so two quick
  // presses on the plus button move two steps along the thicknesses that nextThickness offers.
  const step = (by: 1 | -1) => () => onChange(({ espesor }) => ({ espesor: nextThickness(espesor, by) }));
  return (
    <View role="group" aria-label={name} className="gap-2 rounded-xl border border-border bg-surface p-2 pl-3">
      <View className="flex-row items-center">
        <AppText look="label" className="flex-1">
          {name}
        </AppText>
        <IconButton icon="remove" label={uiText('Menos espesor')} onPress={step(-1)} />
        <AppText className="min-w-14 text-center font-bold">{`${layer.espesor} mm`}</AppText>
        <IconButton icon="add" label={uiText('Más espesor')} onPress={step(1)} />
      </View>
      <View className="flex-row gap-2 pr-1">
        <Chip
          label="Esmerilado"
          selected={layer.esmerilado}
          onPress={() => onChange(({ esmerilado }) => ({ esmerilado: !esmerilado }))}
          className="flex-1 px-2"
        />
        <Chip
          label="Templado"
          selected={layer.templado}
          onPress={() => onChange(({ templado }) => ({ templado: !templado }))}
          className="flex-1 px-2"
        />
      </View>
    </View>
  );
}

function PriceBreakdown({ glass }: { glass: LaminatedGlassConfig }) {
  const { settings } = useApp();
  // Counts how many layers carry each process, since the processes are charged per layer. With two
  // frosted layers and a precioEsmerilado of 50, the line reads "× 2" and shows 100. A process
  // that no layer has gets no line at all.
  const { basePriceM2, esmeriladoLayers, templadoLayers, totalPriceM2 } = getLaminatedGlassPriceBreakdown(
    glass,
    settings,
  );
  const money = (amount: number) => formatMoney(amount, settings.regionalConfig);
  return (
    <View className="gap-0.5">
      <AppText look="caption" tone="muted">{`${uiText('Base laminado: ')}${money(basePriceM2)}`}</AppText>
      {esmeriladoLayers > 0 ? (
        <AppText look="caption" tone="muted">
          {`${uiText('Esmerilado × ')}${esmeriladoLayers}: ${money(esmeriladoLayers * settings.precioEsmerilado)}`}
        </AppText>
      ) : null}
      {templadoLayers > 0 ? (
        <AppText look="caption" tone="muted">
          {`${uiText('Templado × ')}${templadoLayers}: ${money(templadoLayers * settings.precioTemplado)}`}
        </AppText>
      ) : null}
      <AppText look="label" tone="primary">{`${uiText('Total laminado: ')}${money(totalPriceM2)}/m²`}</AppText>
    </View>
  );
}
