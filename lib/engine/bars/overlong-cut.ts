/** What a user reads of a cut that is longer than its bar. The usable length is the bar without its head trim. */
export function overlongCutMessage(profile: string, cutCm: number, usableCm: number): string {
  return `${profile}: el corte de ${cutCm.toFixed(2)} cm excede la barra útil de ${usableCm.toFixed(2)} cm.`;
}
