import { amountOrZero } from '@/lib/records/amount';
import { roundTo } from '@/lib/records/rounding';
import type { AppSettings, LaminatedCombo } from '@/lib/settings/types';
import type { LaminatedPriceBreakdown } from '../cost-types';
import type { LaminatedGlassConfig } from '../types';

/** The glass that a combination of the settings gives. What the user changed on an earlier one stays, layer by layer. */
export function createLaminatedGlassConfig(
  combo: LaminatedCombo,
  earlier?: LaminatedGlassConfig | null,
): LaminatedGlassConfig {
  return {
    comboId: combo.id,
    capas: combo.capas.map((espesor, index) => ({
      espesor,
      esmerilado: false,
      templado: false,
      ...earlier?.capas[index],
    })),
    precioM2: amountOrZero(earlier?.precioM2 ?? combo.precio),
  };
}

/** Per square metre: every layer pays for its own processes. */
export function getLaminatedGlassPriceBreakdown(
  config: LaminatedGlassConfig,
  settings: AppSettings,
): LaminatedPriceBreakdown {
  const basePriceM2 = amountOrZero(config.precioM2);
  const esmeriladoLayers = config.capas.filter((layer) => layer.esmerilado).length;
  const templadoLayers = config.capas.filter((layer) => layer.templado).length;
  const processes =
    esmeriladoLayers * amountOrZero(settings.precioEsmerilado) + templadoLayers * amountOrZero(settings.precioTemplado);
  return {
    basePriceM2,
    esmeriladoLayers,
    templadoLayers,
    processPriceM2: roundTo(processes, 2),
    totalPriceM2: roundTo(basePriceM2 + processes, 2),
  };
}

/** As "6+6 mm"; empty without layers. */
export function formatLaminatedComposition(config: LaminatedGlassConfig | null | undefined): string {
  return config?.capas.length ? `${config.capas.map(({ espesor }) => espesor).join('+')} mm` : '';
}

/** As "Vidrio 1: Esmerilado + Templado", a text for each layer. */
export function formatLaminatedLayerProcesses(config: LaminatedGlassConfig | null | undefined): string[] {
  return (config?.capas ?? []).map(({ esmerilado, templado }, index) => {
    const processes = [esmerilado && 'Esmerilado', templado && 'Templado'].filter(Boolean);
    return `Vidrio ${index + 1}: ${processes.join(' + ') || 'Sin proceso'}`;
  });
}
