/*
 * Draws the inputs of the quick estimate and hides those that don't apply to the chosen product.
 * It holds no state: the choice and the size come from the hook, and a selection goes back as a
 * change of one field. The hook may adjust the leaves in the same step, so the chips never have to
 * correct a combination themselves.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Chips, type ChoicesProps } from '@/components/ui/choices';
import { Field, MeasurementField } from '@/components/ui/field';
import {
  QUICK_GLASS,
  QUICK_INCHES,
  QUICK_LINES,
  quickBathConfigs,
  quickLeafCounts,
  quickProducts,
} from './quick-choices';
import type { QuickQuote } from './use-quick-quote';

/** Asks for what the product can have, and for nothing else: light doors are all made of the same profiles. */
export function QuickQuoteInputs({ choice, change, size }: QuickQuote) {
  const { t } = useLocalization();
  // A bath enclosure is asked for its configuration instead of leaves and glass.
  const isBath = choice.product === 'cancel_bano';
  // Only a window is asked for its line, and only the national line for the inches. A door
  // therefore shows leaves, measures and glass.
  const isWindow = choice.product === 'ventana_corrediza';
  // Hiding an input doesn't reset its value: the choice keeps it, and it shows again when the
  // product returns. The leaf options are built from the whole choice, since they depend on both
  // product and line. Both measures are held in centimetres.
  return (
    <>
      <Choice
        label="Producto"
        options={quickProducts()}
        value={choice.product}
        onChange={(product) => change({ product })}
      />
      {isBath ? (
        <Choice
          label="Configuración"
          options={quickBathConfigs()}
          value={choice.bathConfig}
          onChange={(bathConfig) => change({ bathConfig })}
        />
      ) : null}
      {isWindow ? (
        <Choice
          label={t('quote.selectLine')}
          options={QUICK_LINES}
          value={choice.line}
          onChange={(line) => change({ line })}
        />
      ) : null}
      {isWindow && choice.line === 'linea_nacional' ? (
        <Choice
          label="Pulgadas"
          options={QUICK_INCHES}
          value={choice.inches}
          onChange={(inches) => change({ inches })}
        />
      ) : null}
      {isBath ? null : (
        <Choice
          label={t('quote.sheets')}
          options={quickLeafCounts(choice)}
          value={choice.leaves}
          onChange={(leaves) => change({ leaves })}
        />
      )}
      <View className="flex-row gap-3">
        <MeasurementField
          label={t('quote.width')}
          valueCm={size.width}
          onValueCmChange={size.setWidth}
          returnKeyType="next"
          className="flex-1"
        />
        <MeasurementField
          label={t('quote.height')}
          valueCm={size.height}
          onValueCmChange={size.setHeight}
          className="flex-1"
        />
      </View>
      {isBath ? null : (
        <Choice
          label={t('quote.glass')}
          options={QUICK_GLASS}
          value={choice.glass}
          onChange={(glass) => change({ glass })}
        />
      )}
    </>
  );
}

/**
 * Puts the label above the chips and passes it on to them as well. It is generic so that onChange
 * gets the exact type of the options, be it a product name or a number of leaves.
 */
function Choice<Value extends string | number>(props: ChoicesProps<Value>) {
  return (
    <Field label={props.label}>
      <Chips {...props} />
    </Field>
  );
}
