/*
 * Puts together the price sections of the settings screen from fixed lists of draft fields and
 * their labels. Each list goes to the shared price list, which edits the draft. Only the finishes
 * editor bypasses the draft and writes to the app settings directly.
 */
import { useApp } from '@/components/providers/app-provider';
import { uiText } from '@/lib/localization/ui-text';
import type { DraftAmount } from '@/lib/settings/settings-draft';
import { AluminumFinishesEditor } from '../finishes/aluminum-finishes-editor';
import { Hint, PercentageField, PriceList } from './price-fields';

/** Finishes are called the same in every language. */
const FINISHES = [
  { finish: 'blanco', label: 'Blanco', surcharge: 'precioColorBlanco' },
  { finish: 'natural', label: 'Natural', surcharge: 'precioColorNatural' },
  { finish: 'duro_e', label: 'Duro E', surcharge: 'precioColorDuroE' },
  { finish: 'negro_brillante', label: 'Negro Brillante', surcharge: 'precioColorNegroBrillante' },
  { finish: 'champagne', label: 'Champagne', surcharge: 'precioColorChampagne' },
  { finish: 'nogal', label: 'Nogal', surcharge: 'precioColorNogal' },
  { finish: 'pino', label: 'Pino', surcharge: 'precioColorPino' },
  { finish: 'cerezo', label: 'Cerezo', surcharge: 'precioColorCerezo' },
] as const;

/**
 * The same finishes reshaped to what a price list takes. Built once, as these labels don't pass
 * through `uiText`.
 */
const SURCHARGES = FINISHES.map(({ label, surcharge }) => ({ label, field: surcharge }));

/**
 * Sold by the piece: with no `per`, the suffix of these prices is the bare currency code.
 */
const PLASTIC_SHEETS = [
  { field: 'precioPlastico70x180', label: '70 x 180 cm' },
  { field: 'precioPlastico80x180', label: '80 x 180 cm' },
  { field: 'precioPlastico100x180', label: '100 x 180 cm' },
  { field: 'precioPlastico120x180', label: '120 x 180 cm' },
] as const;

/**
 * The percentage is a share of the selling price and not a markup on the cost: a cost of 100 at
 * 35% sells for 100 / 0.65 = 153.85, and at 80% for 100 / 0.20 = 500. At 100% the formula would
 * divide by zero.
 */
export function MarginsSection() {
  return (
    <>
      <Hint text={`${uiText('Fórmula: costo / (1 - porcentaje/100)')}\n${uiText('Rango permitido: 35% a 80%')}`} />
      <PercentageField field="porcentajeUtilidad" label={uiText('Utilidad recomendada')} />
      <PercentageField field="porcentajeMinimo" label={uiText('Utilidad mínima')} />
    </>
  );
}

export const PlasticSheetsSection = () => <PriceList fields={PLASTIC_SHEETS} />;

/**
 * The labels are translated while rendering, so this list is built inside the component and not
 * beside the constant ones above.
 */
export function GlassProcessesSection() {
  return (
    <PriceList
      hint={uiText('Precios adicionales por proceso. Se suman al costo base del tono+espesor.')}
      per="/m²"
      fields={[
        { field: 'precioEsmerilado', label: uiText('Esmerilado (+)') },
        { field: 'precioTemplado', label: uiText('Templado (+)') },
        { field: 'precioInsulado', label: uiText('Insulado (+)') },
      ]}
    />
  );
}

/**
 * One finish key serves both lists: 'duro_e' becomes 'preciosDuelaSencilla.duro_e' or
 * 'preciosDuelaDobleVista.duro_e'. `satisfies` makes the compiler reject a finish that has no such
 * draft field.
 */
export function PlanksSection({ list }: { list: 'preciosDuelaSencilla' | 'preciosDuelaDobleVista' }) {
  return (
    <PriceList
      hint={uiText(
        'Precio por barra completa según acabado. También determina el valor proporcional por metros lineales.',
      )}
      per={uiText('/barra')}
      fields={FINISHES.map(({ finish, label }) => ({ field: `${list}.${finish}` satisfies DraftAmount, label }))}
    />
  );
}

/** The surcharges wait for the save button; the finishes themselves are stored at once. */
export function ColoursSection() {
  // The editor hands over a function and not a finished list. It is applied to the finishes that
  // `updateSettings` passes in, so an edit doesn't rest on the list of an older render.
  const { settings, updateSettings } = useApp();
  return (
    <>
      <PriceList hint={uiText('Costo adicional por metro lineal según acabado')} per="/m" fields={SURCHARGES} />
      <AluminumFinishesEditor
        finishes={settings.aluminumFinishes}
        onChange={(edit) =>
          updateSettings(({ aluminumFinishes }) => ({ aluminumFinishes: edit(aluminumFinishes) }), {
            tellEachFailure: true,
          })
        }
      />
    </>
  );
}

export const InsectScreenSection = () => (
  <PriceList per="/m²" fields={[{ field: 'precioMosquiteroM2', label: uiText('Precio por m²') }]} />
);
