import { isHardwareIncluded } from '@/lib/engine/hardware-cost';
import type { CutLine, HardwareLine } from '@/lib/engine/types';
import { roundTo } from '@/lib/records/rounding';
import { pdfMeasure, type DocumentPreferences } from './document-texts';

/** What the workshop cuts; a line that only costs is none. */
export const visibleCuts = (cuts: readonly CutLine[] = []): CutLine[] =>
  cuts.filter(({ presentacion }) => presentacion !== 'solo_costo');

/** Three times 0.2 kg is 0.6000000000000001. What was typed keeps its decimals: papers multiply it by the price. */
export const visibleHardware = (hardware: readonly HardwareLine[] = []): HardwareLine[] =>
  hardware
    .filter((line) => isHardwareIncluded(line) && line.cantidad > 0)
    .map((line) => ({ ...line, cantidad: roundTo(line.cantidad, 6) }));

/** Of a free-form budget: a concept that still waits for its price is kept, but offered to nobody for $0.00. */
export const offeredConcepts = (hardware: readonly HardwareLine[] | undefined): HardwareLine[] =>
  visibleHardware(hardware).filter(({ precio }) => precio > 0);

/** A concept of a free-form budget is held as hardware, and the budget has no prices by piece. */
export const conceptLines = (hardware: readonly HardwareLine[] | undefined): { description: string; price: number }[] =>
  visibleHardware(hardware).map(({ nombre, cantidad, precio }) => ({
    description: cantidad === 1 ? nombre : `${cantidad} × ${nombre}`,
    price: cantidad * precio,
  }));

/** Without the unit, which the table's head says. */
export const cutMeasureLabel = ({ presentacion, medida }: CutLine, data: DocumentPreferences): string =>
  presentacion === 'solo_cantidad' ? '—' : pdfMeasure(data, medida, false);
