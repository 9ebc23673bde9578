/** Will ask a workshop in Mexico whether it shares what it pays for standard materials. */
export function CostReferenceConsentGate() {
  return null;
}
