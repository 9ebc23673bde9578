/** The same need has the same id whenever the quotation is approved: a purchase finds its reservation by it. */
export const requirementId = (quotationId: string, sourceKey: string): string => `req:${quotationId}:${sourceKey}`;
