/** Shows nothing. Will send the saved material prices of a workshop that agreed to share them. */
export function CostReferenceSubmissionCoordinator() {
  return null;
}
