/*
 * Shows the home screen below a row of buttons that change language, units, currency and the
 * stored quotations through the app's own providers. As both use the same providers, a change made
 * above reaches the home screen without a reload. Two texts help a test: one names the last
 * finished action, the other shows a fixed width in the current unit and language.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import HomeScreen from '@/app/(tabs)/index';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { ScreenContainer } from '@/components/ui/screen-container';
import { formatMeasurement } from '@/lib/localization/measurement';
import { regionalConfigForCountry, regionalConfigForCurrency } from '@/lib/localization/region';
import type { Quotation } from '@/lib/quote/quotation';

/** The home screen with the changes beside it that its later neighbours will make. */
export default function FrameStage() {
  const { settings, updateSettings, addQuotation, updateQuotationStatus, history } = useApp();
  const { language, measurementPreferences, setLanguage, setMeasurementPreferences } = useLocalization();
  const { state } = useQuote();
  // Empty until the first action has finished.
  const [stored, setStored] = useState('');
  const actions = {
    'Hablar inglés': () => setLanguage('en'),
    'Hablar español': () => setLanguage('es'),
    'Medir en pulgadas': () => setMeasurementPreferences({ unit: 'in' }),
    'Cobrar en euros': () =>
      updateSettings({
        regionalConfig: regionalConfigForCurrency('EUR', regionalConfigForCountry('ES', settings.regionalConfig)),
      }),
    'Guardar una cotización': () => addQuotation(quotationOf(state.cliente, history.length)),
    'Aprobar la última': () => updateQuotationStatus(history[0]?.id ?? '', 'aprobado'),
  };
  return (
    <ScreenContainer>
      <ScrollView horizontal style={{ flexGrow: 0 }}>
        {Object.entries(actions).map(([label, act]) => (
          <Pressable
            key={label}
            accessibilityRole="button"
            className="p-3"
            onPress={async () => {
              // The label is set only after the action is done, so a test can wait for it. If the
              // action fails, the former label stays; pressing the same button twice doesn't
              // change the text.
              await act();
              setStored(label);
            }}
          >
            <Text className="text-primary">{label}</Text>
          </Pressable>
        ))}
      </ScrollView>
      <Text testID="stored">{stored}</Text>
      <Text testID="width">{formatMeasurement(123.19, measurementPreferences, language)}</Text>
      <View style={{ flex: 1 }}>
        <HomeScreen />
      </View>
    </ScreenContainer>
  );
}

/**
 * Taken in turn by the number of stored quotations: the fifth gets the first name again.
 */
const CLIENTS = ['María del Carmen Hernández', 'Constructora Peñasco', 'Óscar Ibáñez', 'Vidriería La Esperanza'];

/**
 * The count sets id, date, name and price, so quotations added one after another differ. Pieces
 * and cuts stay empty, as the totals are given directly.
 */
function quotationOf(cliente: Quotation['cliente'], count: number): Quotation {
  // The first costs 4350.50, the second 8701. The lowest price is 80 % of that, 3480.40 for the
  // first.
  const price = 4350.5 * (count + 1);
  return {
    id: String(1_798_000_000_000 + count),
    fecha: `${count + 1}/12/2026`,
    cliente: { ...cliente, nombre: CLIENTS[count % CLIENTS.length] ?? '' },
    piezas: [],
    cortesPorPieza: [],
    herrajesPorPieza: [],
    costoAluminio: 0,
    costoVidrio: 0,
    costoHerrajes: 0,
    costosAdicionales: 0,
    costoTotal: price * 0.55,
    precioRecomendado: price,
    precioMinimo: price * 0.8,
    precioConIva: price,
    ivaActivo: false,
    status: 'pendiente',
  };
}
