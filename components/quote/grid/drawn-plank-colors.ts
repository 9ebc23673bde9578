/** Planks have the colour of wood in both themes, so their texts are dark in both. */
export const PLANK_COLORS = { fill: '#D4A574', border: '#B8895A', joint: '#A9774594', text: '#3B2412' } as const;
