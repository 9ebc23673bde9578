import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { html, type Html } from '../html';

/** Attributes that drawings repeat thousands of times. */

/** Of a rectangle; a pane that its profiles leave no room has no size. */
export const rectAt = ({ x, y, width, height }: ProductVisualBox): Html =>
  html`x="${x}" y="${y}" width="${Math.max(0, width)}" height="${Math.max(0, height)}"`;

export const lineAt = (x1: number, y1: number, x2: number, y2: number): Html =>
  html`x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`;

export const inked = (colour: string, width: number, opacity?: number): Html =>
  html`stroke="${colour}" stroke-width="${width}"${opacity !== undefined && html` opacity="${opacity}"`}`;

/** Of captions over a drawing: a light outline keeps them readable on dark planks and over muntins. */
export const CAPTION = html`text-anchor="middle" paint-order="stroke" stroke="#FFFFFF" stroke-width="1.6"
stroke-opacity="0.75"`;

export const right = (box: ProductVisualBox): number => box.x + box.width;
export const bottom = (box: ProductVisualBox): number => box.y + box.height;
export const centreX = (box: ProductVisualBox): number => box.x + box.width / 2;
export const centreY = (box: ProductVisualBox): number => box.y + box.height / 2;
