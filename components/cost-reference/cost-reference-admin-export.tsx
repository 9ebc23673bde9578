/** Administrators export the references in the web edition. Its place on this card stays empty. */
export const CostReferenceAdminExport = () => null;
