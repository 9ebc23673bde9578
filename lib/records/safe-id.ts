/** A record's id as the name of its folder: no id, wherever it comes from, leads out of the folder above. */
export const safeId = (id: string): string => id.replace(/[^A-Za-z0-9_-]/g, '-');
