/** Will show on the settings screen whether the workshop shares its costs, and let it join, change its state or leave. */
export function CostReferencePrivacyManager() {
  return null;
}
