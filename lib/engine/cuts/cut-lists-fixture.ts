import type { CutLine } from '../types';

/** As on the workshop's list: "Zoclo 1 vena 66 ×4". */
export const written = (cuts: readonly CutLine[]) =>
  cuts.map(({ perfil, medida, cantidad, angulo }) => `${perfil} ${medida} ×${cantidad}${angulo ? ` ${angulo}` : ''}`);
