/** Will show the surveyed data of the opening that is being quoted, above the steps of the quotation. */
export function ProjectOpeningReference() {
  return null;
}
