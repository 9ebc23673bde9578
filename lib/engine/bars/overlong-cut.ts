/**
 * What a user reads of a cut that is longer than its bar. The usable length is the bar without its head trim. `write`
 * gives a length in the user's unit.
 */
export function overlongCutMessage(profile: string, cutCm: number, usableCm: number, write = inCentimeters): string {
  return `${profile}: el corte de ${write(cutCm)} excede la barra útil de ${write(usableCm)}.`;
}

const inCentimeters = (length: number): string => `${length.toFixed(2)} cm`;
