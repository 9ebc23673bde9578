interface Size {
  width: number;
  height: number;
}

export const USUAL_QUALITY = 0.8;

/** Photographs become JPEG. A PNG stays one: a logo's transparent ground would turn black. */
export const isPng = (nameOrUri: string): boolean => /\.png$/i.test(nameOrUri);

/** The size with its longest side shortened to the given one; a smaller picture keeps its size. */
export function shrunkenSize({ width, height }: Size, longestSide = Infinity): Size {
  const scale = Math.min(1, longestSide / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}
