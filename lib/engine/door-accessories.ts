/*
 * Repairs the stored accessories of swing doors and derives bars, cuts, panes and costs from them.
 * Everything passes through normalizeDoorAccessories, which the deriving functions call
 * themselves, so they accept a raw or missing record and the arithmetic after it needs no checks
 * of its own. Bars are counted by hand in the record, whereas cuts and panes follow from the size
 * of each internal frame. Frames therefore don't appear in the accessory cost. Nothing is shared
 * between calls except the constant tables of finishes, profiles and colours.
 */
import { amountOrZero } from '@/lib/records/amount';
import { clamp } from '@/lib/records/clamp';
import { isRecord } from '@/lib/records/is-record';
import { roundTo } from '@/lib/records/rounding';
import { readList, readRecord, readText } from '@/lib/records/stored-values';
import { GLASS_TYPES } from '@/lib/settings/glass';
import { COLORES_8, STANDARD_BAR } from '@/lib/settings/profiles';
import type { DoorAccessoryPrices } from '@/lib/settings/types';
import type { InternalFrameGlassDetail, ManualAccessoryBar } from './cost-types';
import type {
  CutLine,
  DoorAccessories,
  DoorAccessoryPlacement,
  DoorBarAccessory,
  DoorHandle,
  DoorHandleFinish,
  DoorInternalFrame,
  InternalFrameProfile,
  ProductId,
} from './types';

interface Choice<Id extends string = string> {
  id: Id;
  label: string;
}

/**
 * The id is the key under which prices and colours are looked up, so a changed id would cut stored
 * doors off from both.
 */
export const SOLERA_FINISHES: readonly Choice[] = [
  { id: 'aluminio_brillante', label: 'Aluminio natural brillante' },
  { id: 'negro', label: 'Negro' },
  { id: 'blanco', label: 'Blanco' },
  { id: 'aluminio_mate', label: 'Aluminio natural mate' },
  { id: 'oro', label: 'Oro' },
];

export const ADAPTER_FINISHES: readonly Choice[] = [
  { id: 'blanco', label: 'Blanco' },
  { id: 'natural', label: 'Natural' },
  { id: 'duro_e', label: 'Duro E' },
  { id: 'negro_brillante', label: 'Negro brillante' },
  { id: 'champagne', label: 'Champagne' },
  { id: 'nogal', label: 'Nogal' },
  { id: 'pino', label: 'Pino' },
  { id: 'cerezo', label: 'Cerezo' },
  { id: 'oro', label: 'Oro' },
  { id: 'aluminio_brillante', label: 'Aluminio natural brillante' },
  { id: 'aluminio_mate', label: 'Aluminio natural mate' },
];

export const HANDLE_FINISHES: readonly Choice<DoorHandleFinish>[] = [
  { id: 'satinado', label: 'Satinado' },
  { id: 'negro', label: 'Negro' },
  { id: 'oro', label: 'Oro' },
];

export const INTERNAL_FRAME_PROFILES: readonly Choice<InternalFrameProfile>[] = [
  { id: 'pilastra_ventana', label: 'Pilastra ventana' },
  { id: 'intermedio', label: 'Intermedio' },
  { id: 'barrotillo', label: 'Barrotillo' },
];

/**
 * One map serves the finishes of all accessories, so an id used in several lists, such as oro, has
 * one colour everywhere.
 */
const DISPLAY_COLOURS = new Map([
  ['blanco', '#F4F4F2'],
  ['natural', '#BFC2C3'],
  ['duro_e', '#2D3033'],
  ['negro_brillante', '#17191C'],
  ['champagne', '#B4A78D'],
  ['nogal', '#67422F'],
  ['pino', '#D99C52'],
  ['cerezo', '#9A5034'],
  ['aluminio_brillante', '#E1E6E8'],
  ['aluminio_mate', '#AAB1B4'],
  ['satinado', '#B9C0C4'],
  ['negro', '#151719'],
  ['oro', '#C59A3A'],
]);

const SWING_DOORS: ReadonlySet<ProductId> = new Set<ProductId>([
  'puerta_abatible',
  'puerta_1hoja_1400',
  'puerta_2hojas_1400',
  'puerta_monumental_1400',
  'puerta_1hoja_4000',
  'puerta_2hojas_4000',
  'puerta_oscilobatiente_4000',
  'puerta_1hoja_serie50',
  'puerta_2hojas_serie50',
]);

type MaybeAccessories = DoorAccessories | null | undefined;

/** Whether a product can carry these accessories. */
export function isSwingDoorProduct(product: ProductId): boolean {
  return SWING_DOORS.has(product);
}

/** The colour in which a drawing shows an accessory's finish. */
export function doorAccessoryColor(finishId: string): string {
  // An unknown finish is drawn in the same grey as natural.
  return DISPLAY_COLOURS.get(finishId) ?? '#BFC2C3';
}

/** The accessories of a door that has none yet; a price that the settings don't know is 0. */
export function createEmptyDoorAccessories(
  prices?: Pick<DoorAccessoryPrices, 'solera_lisa' | 'adaptador_sombrilla'>,
): DoorAccessories {
  // These two finishes also decide which price is looked up, so a table without them gives 0 even
  // if it has others.
  return {
    solera: noBars('aluminio_brillante', prices?.solera_lisa),
    adaptador: noBars('blanco', prices?.adaptador_sombrilla),
    handles: [],
    internalFrames: [],
  };
}

function noBars(finishId: string, prices: Record<string, number> = {}): DoorBarAccessory {
  return { enabled: false, finishId, barQuantity: 0, unitPricePerBar: prices[finishId] ?? 0, placements: [] };
}

/** A complete record from whatever was stored. */
export function normalizeDoorAccessories(value: unknown): DoorAccessories {
  // The empty record is made without prices, so a stored accessory that lacks its price reads as 0
  // and not as the price in the settings.
  const stored = readRecord(value);
  const empty = createEmptyDoorAccessories();
  return {
    solera: toBarAccessory(stored.solera, empty.solera),
    adaptador: toBarAccessory(stored.adaptador, empty.adaptador),
    handles: recordsOf(stored.handles).map(toHandle),
    internalFrames: recordsOf(stored.internalFrames).map(toInternalFrame),
  };
}

/** The whole bars of a quotation line, however many doors it has. */
export function manualDoorAccessoryBars(accessories: MaybeAccessories): ManualAccessoryBar[] {
  const { solera, adaptador } = normalizeDoorAccessories(accessories);
  return [
    ...wholeBars('solera_lisa', 'Solera lisa', solera),
    ...wholeBars('adaptador_sombrilla', 'Adaptador sombrilla', adaptador),
  ];
}

function wholeBars(kind: ManualAccessoryBar['kind'], label: string, bars: DoorBarAccessory): ManualAccessoryBar[] {
  const { enabled, finishId, barQuantity: quantity, unitPricePerBar: unitPrice } = bars;
  // Switched-off bars keep their quantity and price in the record; they are only left out here,
  // and with that out of the cost as well.
  if (!enabled || quantity === 0) return [];
  return [{ kind, label, finishId, quantity, barLengthCm: STANDARD_BAR, unitPrice }];
}

/** The cuts around every light that is set into a leaf. */
export function buildDoorInternalFrameCuts(accessories: MaybeAccessories): CutLine[] {
  // Numbers in the names count from 1 in list order, the same as in doorInternalFrameGlassDetails,
  // so cuts and pane of a frame can be matched.
  return normalizeDoorAccessories(accessories).internalFrames.flatMap((frame, index) => {
    // After normalizing, the profile is one of the list, so the fallback only satisfies the type.
    const profile = INTERNAL_FRAME_PROFILES.find(({ id }) => id === frame.profile)?.label ?? 'Intermedio';
    // The count is per direction: 2 means two bars of the width and two of the height, which
    // closes the rectangle. Both directions keep the full measure, with nothing taken off at the
    // corners.
    const bothWays = (name: string, cantidad: number): CutLine[] =>
      [
        { side: 'horizontal', length: frame.widthCm },
        { side: 'vertical', length: frame.heightCm },
      ].map(({ side, length }) => ({
        perfil: `${name} ${side} · Marco interno ${index + 1}`,
        medida: roundTo(length, 2),
        cantidad,
        colorAluminio: frame.finishId,
        sourceProfileCategory: frame.profile === 'intermedio' ? 'puerta_abatible' : 'serie_1400',
      }));
    // Only this profile holds its pane with glazing beads, on both faces.
    return [...bothWays(profile, 2), ...(frame.profile === 'pilastra_ventana' ? bothWays('Junquillo', 4) : [])];
  });
}

export function doorInternalFrameGlassDetails(accessories: MaybeAccessories): InternalFrameGlassDetail[] {
  // Width and height are those of the frame, without a deduction for its profile. Square
  // centimetres divided by 10000 are square metres: 40 × 60 gives 0.24.
  return normalizeDoorAccessories(accessories).internalFrames.map((frame, index) => ({
    id: frame.id,
    label: `Vidrio marco interno ${index + 1}`,
    leafIndex: frame.leafIndex,
    ancho: frame.widthCm,
    alto: frame.heightCm,
    cantidad: 1,
    tipo: frame.glassType,
    areaM2: roundTo((frame.widthCm * frame.heightCm) / 10000, 4),
  }));
}

/** Bars and handles of one door. The frames in its leaves are priced as aluminium and glass. */
export function calculateDoorAccessoriesCost(accessories: MaybeAccessories): number {
  return calculateDoorAccessoriesQuoteCost(accessories, 1);
}

/** The same for a quotation line: its bars are bought once, handles go on every unit. */
export function calculateDoorAccessoriesQuoteCost(accessories: MaybeAccessories, pieceQuantity: number): number {
  // Bars that are switched off are already gone from this list, so no check is needed.
  const bars = manualDoorAccessoryBars(accessories).reduce((sum, bar) => sum + bar.quantity * bar.unitPrice, 0);
  const handles = normalizeDoorAccessories(accessories).handles.reduce((sum, handle) => sum + handle.unitPrice, 0);
  // The quantity is rounded down and is at least 1: 2.7 counts as 2, while 0, NaN and negative
  // numbers count as 1. Bars at 700 and handles at 200 make 900 for one door and 1300 for three.
  return roundTo(bars + handles * Math.max(1, Math.floor(pieceQuantity) || 1), 2);
}

/**
 * Any text is kept as finish, without a look at the lists of finishes, unlike for handles and
 * internal frames. Part of a bar doesn't count: 2.7 is stored as 2.
 */
function toBarAccessory(value: unknown, empty: DoorBarAccessory): DoorBarAccessory {
  const stored = readRecord(value);
  // The stored fields come first, so that fields unknown here survive while each known one is
  // replaced by its checked value. The other readers below do the same.
  return {
    ...stored,
    enabled: typeof stored.enabled === 'boolean' ? stored.enabled : empty.enabled,
    finishId: typeof stored.finishId === 'string' ? stored.finishId : empty.finishId,
    barQuantity: Math.floor(amountOrZero(stored.barQuantity)),
    unitPricePerBar: amountOrZero(stored.unitPricePerBar),
    placements: recordsOf(stored.placements).map(toPlacement),
  };
}

function toPlacement(stored: Record<string, unknown>): DoorAccessoryPlacement {
  // Anything but vertical is horizontal. This is settled before the rotation, whose default
  // depends on it: 90 for vertical, 0 for horizontal.
  const orientation = stored.orientation === 'vertical' ? 'vertical' : 'horizontal';
  return {
    ...stored,
    id: readText(stored.id),
    leafIndex: Math.floor(amountOrZero(stored.leafIndex)),
    orientation,
    lengthRatio: within(stored.lengthRatio, 0.1, 1, 0.5),
    xRatio: within(stored.xRatio, 0, 1, 0.5),
    yRatio: within(stored.yRatio, 0, 1, 0.5),
    rotationDeg: toRotation(stored.rotationDeg, orientation === 'vertical' ? 90 : 0),
  };
}

function toHandle(stored: Record<string, unknown>): DoorHandle {
  // The orientation is overwritten before toPlacement sees it, so a handle without a stored
  // rotation gets 90 even if it was stored as horizontal. It is set once more below to narrow the
  // type to vertical.
  return {
    ...toPlacement({ ...stored, orientation: 'vertical' }),
    orientation: 'vertical',
    finishId: HANDLE_FINISHES.find(({ id }) => id === stored.finishId)?.id ?? 'satinado',
    unitPrice: amountOrZero(stored.unitPrice),
  };
}

function toInternalFrame(stored: Record<string, unknown>): DoorInternalFrame {
  // A size of 0 is raised to 1 cm, but one that is missing or no number becomes 20. No frame can
  // thus end up without an area.
  return {
    ...stored,
    id: readText(stored.id),
    leafIndex: Math.floor(amountOrZero(stored.leafIndex)),
    widthCm: within(stored.widthCm, 1, 1000, 20),
    heightCm: within(stored.heightCm, 1, 1000, 20),
    xRatio: within(stored.xRatio, 0, 1, 0.5),
    yRatio: within(stored.yRatio, 0, 1, 0.5),
    rotationDeg: toRotation(stored.rotationDeg, 0),
    profile: INTERNAL_FRAME_PROFILES.find(({ id }) => id === stored.profile)?.id ?? 'intermedio',
    finishId: COLORES_8.find((finish) => finish === stored.finishId) ?? 'natural',
    glassType: GLASS_TYPES.find((type) => type === stored.glassType) ?? 'claro',
  };
}

/**
 * Entries that aren't records are dropped, so the later ones move up and the numbers of internal
 * frames follow the shortened list.
 */
function recordsOf(value: unknown): Record<string, unknown>[] {
  return readList(value).filter(isRecord);
}

function within(value: unknown, lowest: number, highest: number, usual: number): number {
  // A number out of range goes to the nearest limit, anything else to the usual value. For a
  // length ratio, 0.05 becomes 0.1 but a text becomes 0.5.
  if (typeof value !== 'number' || !Number.isFinite(value)) return usual;
  return clamp(value, lowest, highest);
}

function toRotation(value: unknown, usual: number): number {
  // The remainder in JavaScript keeps the sign, which is why the function below adds 360 and takes
  // it again. For -270: -90, then 270, less 180 is 90.
  return typeof value === 'number' && Number.isFinite(value) ? normalizedDoorDesignRotation(value) : usual;
}

/** Degrees from -180 to below 180, however often the accessory was turned round. */
export const normalizedDoorDesignRotation = (degrees: number): number => ((((degrees + 180) % 360) + 360) % 360) - 180;
