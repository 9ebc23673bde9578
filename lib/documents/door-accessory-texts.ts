import {
  ADAPTER_FINISHES,
  isSwingDoorProduct,
  manualDoorAccessoryBars,
  normalizeDoorAccessories,
} from '@/lib/engine/door-accessories';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { DoorHandle, InternalFrameProfile } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';
import { labelOf } from './document-labels';
import { pdfMeasure, type DocumentPreferences } from './document-texts';

const FRAME_PROFILES: Record<InternalFrameProfile, string> = {
  pilastra_ventana: 'Pilastra ventana + Junquillo doble',
  barrotillo: 'Barrotillo',
  intermedio: 'Intermedio',
};

/** The name under which it was chosen. Ids of one word can be read as they are. */
export const accessoryFinishLabel = (finishId: string): string =>
  (finishId.includes('_') && ADAPTER_FINISHES.find(({ id }) => id === finishId)?.label) || finishId;

/** What the doors of a line carry besides their hardware. Bars are bought for all of them, the rest for each. */
export function doorAccessoryTexts(data: DocumentPreferences, piece: QuotePiece): string[] {
  const { producto, doorAccessories, cantidad } = piece;
  // A piece that was a door before may still carry its accessories.
  if (!isSwingDoorProduct(producto)) return [];
  const units = clampEqualPieces(cantidad);
  const { handles, internalFrames } = normalizeDoorAccessories(doorAccessories);
  return [
    ...manualDoorAccessoryBars(doorAccessories).map(
      ({ label, finishId, quantity, barLengthCm }) =>
        `${label} (${accessoryFinishLabel(finishId)}): ${quantity} barra(s) de ${(barLengthCm / 100).toFixed(2)} m`,
    ),
    ...handleTexts(handles, units),
    ...internalFrames.map(({ widthCm, heightCm, profile, finishId, glassType, leafIndex }, index) =>
      [
        `Marco ${index + 1}: ${pdfMeasure(data, widthCm)} × ${pdfMeasure(data, heightCm)}`,
        FRAME_PROFILES[profile],
        accessoryFinishLabel(finishId),
        `vidrio ${labelOf(GLASS_TYPE_LABELS, glassType)}`,
        `hoja ${leafIndex + 1}`,
        ...(units > 1 ? [`x${units}`] : []),
      ].join(' · '),
    ),
  ];
}

/** One text for each finish. */
function handleTexts(handles: readonly DoorHandle[], units: number): string[] {
  const finishes = handles.map(({ finishId }) => finishId);
  return [...new Set(finishes)].map((finishId) => {
    const ofEachDoor = finishes.filter((other) => other === finishId).length;
    return `Jaladera H (${accessoryFinishLabel(finishId)}): ${ofEachDoor * units} pieza(s)`;
  });
}
