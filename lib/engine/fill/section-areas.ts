import type { PanelFillArea } from '../types';

type Filled = Pick<PanelFillArea, 'material'>;

export const getGlassSectionAreas = <Area extends Filled>(areas: readonly Area[]): Area[] =>
  areas.filter(({ material }) => material === 'vidrio');

/** Areas that don't name their material are none: their piece's fill says what they hold. */
export const getDuelaSectionAreas = <Area extends Filled>(areas: readonly Area[]): Area[] =>
  areas.filter(({ material }) => material === 'duela');
