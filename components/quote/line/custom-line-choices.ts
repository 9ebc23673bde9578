import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';

export interface CustomLineChoice {
  id: string;
  name: string;
  description: string;
}

/**
 * The workshop's own lines that can be quoted, the one that was just finished first. Lines of the earlier form are
 * offered whatever their review says: workshops quoted with them before there was a review.
 */
export function customLineChoices(
  lines: CustomLineDefinitionV2[],
  earlierLines: CustomLineV1[],
  readyLineId: string,
): CustomLineChoice[] {
  const built = lines.filter((line) => line.builder?.origin === 'v2_builder' && isCustomLineQuoteReady(line));
  const builtIds = new Set(built.map((line) => line.id));
  const earlier = earlierLines.filter((line) => line.nombre.trim() !== '' && !builtIds.has(line.id));
  const choices = built.map(choiceOfBuiltLine);
  return [
    ...choices.filter((choice) => choice.id === readyLineId),
    ...choices.filter((choice) => choice.id !== readyLineId),
    ...earlier.map(choiceOfEarlierLine),
  ];
}

function choiceOfBuiltLine({ id, name, series, variants = [] }: CustomLineDefinitionV2): CustomLineChoice {
  const offered = variants.map((variant) => `${variant.apertureType} ${variant.leafCount}H`);
  return { id, name, description: `${series} • ${offered.join(', ')}` };
}

function choiceOfEarlierLine({ id, nombre, serie, tipoApertura, modulaciones }: CustomLineV1): CustomLineChoice {
  const offered = modulaciones.filter((modulation) => modulation.activa).map((modulation) => `${modulation.hojas}H`);
  return { id, name: nombre, description: `${serie || tipoApertura} • ${offered.join(', ')}` };
}
