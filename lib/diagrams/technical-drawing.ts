/** The look of technical drawings, which the grid editor, the diagrams and the documents share. */
export const WINDOW_TECHNICAL_PALETTE = {
  glass: '#CFEFF4',
  glassSoft: '#D9F7FA',
  glassBorder: '#4F9EAA',
  frameOuter: '#26333D',
  frameBody: '#8B9AA5',
  frameLight: '#E7EDF1',
  frameInner: '#52636F',
  opening: '#4D7480',
  profileEdge: '#344751',
  profileBody: '#D9E1E6',
  profileHighlight: '#FFFFFF',
} as const;

export const WINDOW_VISUAL_SCALE = 2.5;

/** Line widths in drawing units. */
export const WINDOW_FRAME_STROKES = { outer: 11, depth: 7.5, inner: 3.5 } as const;

export const WINDOW_DETAIL_STROKES = {
  leaf: 3,
  leafLight: 2.5,
  doorLeaf: 3.75,
  divider: 6.25,
  opening: 2.125,
  profileEdge: 2.5,
  profileHighlight: 2,
} as const;
