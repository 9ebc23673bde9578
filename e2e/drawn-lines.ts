/*
 * Builds sample diagrams of pieces from custom lines, as the props that a diagram takes. A few
 * leaf roles are enough for sample to fill in a whole model and a piece of the same size, and bars
 * makes the grids that such a model may carry. The two must agree on the leaf ids hoja-0, hoja-1
 * and so on, because a grid names its leaves by them. The list is built once, when the module is
 * loaded.
 */
import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { CUSTOM_SLIDING_PATTERNS, customSlidingLeafRules } from '@/lib/custom-lines/sliding-patterns';
import type { CustomLeafRole } from '@/lib/custom-lines/types';
import type { CustomLineDiagramProps } from '@/lib/diagrams/types';
import type { QuotePiece } from '@/lib/quote/types';
import { WINDOW } from './drawn-pieces';

interface LineSample {
  title: string;
  diagram: CustomLineDiagramProps;
}

/**
 * What model and look hold is spread last and wins over the defaults, even where the value is
 * undefined. 'Rota' depends on that: its leaves end up undefined, not as the empty list made from
 * its roles.
 */
function sample(
  title: string,
  roles: (CustomLeafRole | null)[],
  model: Partial<CustomRenderModel> = {},
  look: Partial<QuotePiece> = {},
): LineSample {
  const leaves = roles.map((role, index) => ({ id: `hoja-${index}`, index, role, label: `Hoja ${index + 1}` }));
  // Taken out of model so that the piece gets the same size as the model. Without a size both are
  // 100 × 150 cm.
  const { widthCm = 100, heightCm = 150 } = model;
  return {
    title,
    diagram: {
      model: {
        widthCm,
        heightCm,
        apertureType: 'fija',
        slidingPattern: null,
        selectedGridTemplate: null,
        leaves,
        grids: [],
        materials: [],
        profileFinishes: [],
        ...model,
      },
      piece: {
        ...WINDOW,
        producto: 'custom_line',
        linea: 'linea_personalizada',
        ancho: widthCm,
        alto: heightCm,
        ...look,
      },
      finishId: look.colorAluminio ?? 'natural',
      interactive: true,
    },
  };
}

/**
 * Here across counts the upright bars and down the level ones: bars(2, 1, 2) makes a horizontal
 * entry of 2 and a vertical one of 1, both for hoja-0 and hoja-1.
 */
const bars = (leaves: number, across: number, down: number): CustomRenderModel['grids'] =>
  (['horizontal', 'vertical'] as const).map((orientation) => ({
    id: orientation,
    orientation,
    leafSlotIds: Array.from({ length: leaves }, (_, index) => `hoja-${index}`),
    visualElementCount: orientation === 'horizontal' ? down : across,
    profileName: 'Intermedio',
    finishId: 'natural',
    renderHex: '#BFC2C3',
  }));

/** Every way in which a piece of a workshop's own line opens, and its finishes and fills. */
export const drawnLines: LineSample[] = [
  ...Object.values(CUSTOM_SLIDING_PATTERNS)
    .flat()
    .map((slidingPattern) =>
      sample(
        `Corrediza ${slidingPattern}`,
        customSlidingLeafRules(slidingPattern).map(({ role }) => role),
        { slidingPattern, widthCm: 70 * slidingPattern.length, heightCm: 120 },
      ),
    ),
  sample('Fija', ['fija']),
  sample('Abatible', ['abatible']),
  sample('Abatible de dos hojas', ['abatible', 'abatible'], { widthCm: 140, heightCm: 210 }),
  sample('Plegadiza', ['plegadiza', 'plegadiza', 'plegadiza'], { widthCm: 240, heightCm: 210 }),
  sample('Proyectable', ['proyectable'], { widthCm: 100, heightCm: 60 }),
  sample('Oscilobatiente', ['oscilobatiente'], { widthCm: 80, heightCm: 140 }),
  sample(
    'Cuadrícula en negro',
    ['fija', 'corrediza'],
    { slidingPattern: 'OX', widthCm: 160, heightCm: 120, grids: bars(2, 1, 2) },
    { colorAluminio: 'negro_brillante', tipoVidrio: 'reflecta' },
  ),
  sample(
    'Duela vertical en nogal',
    ['abatible', 'abatible'],
    { widthCm: 120, heightCm: 210 },
    {
      colorAluminio: 'nogal',
      panelFillType: 'duela_sencilla',
      panelFillColor: 'pino',
      duelaConfig: { orientacion: 'vertical' },
    },
  ),
  // As an imported quotation may hold it.
  sample('Rota', [], { leaves: undefined } as unknown as Partial<CustomRenderModel>),
];
