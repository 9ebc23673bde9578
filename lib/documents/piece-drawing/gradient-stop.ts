/*
 * Builds one gradient stop, opaque unless an opacity is given.
 */
import { html, type Html } from '../html';

export const stop = (percent: number, colour: string, opacity = 1): Html =>
  html`<stop offset="${percent}%" stop-color="${colour}" stop-opacity="${opacity}" />`;
