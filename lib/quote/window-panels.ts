import type { CompositeConfig, CompositeKind } from '@/lib/engine/composite';

const WINDOW_PANEL_KINDS = ['travesano_superior', 'fijo_inferior', 'fijo_ambos'] as const satisfies CompositeKind[];

export type WindowPanelKind = (typeof WINDOW_PANEL_KINDS)[number];

/** The fixed panels of a window as its measures step asks for them. A height is null until it is entered. */
export interface WindowPanels {
  on: boolean;
  kind: WindowPanelKind;
  /** The upper panel, or the only one. */
  height: number | null;
  /** The lower one of two. */
  lowerHeight: number | null;
}

/** The panels that the quotation holds for the piece; a new one starts without any. */
export function windowPanelsOf(config: CompositeConfig | null): WindowPanels {
  const kind = WINDOW_PANEL_KINDS.find((known) => known === config?.tipo);
  if (!config || !kind) return { on: false, kind: 'travesano_superior', height: null, lowerHeight: null };
  return { on: true, kind, height: config.altoFijo ?? null, lowerHeight: config.altoFijoInferior ?? null };
}

export const panelsAreEntered = ({ kind, height, lowerHeight }: WindowPanels): boolean =>
  Boolean(height && (kind !== 'fijo_ambos' || lowerHeight));

/** Whether the panels are as high as the opening. */
export function leavesNoWindow({ kind, height, lowerHeight }: WindowPanels, openingHeight: number): boolean {
  const taken = (height ?? 0) + (kind === 'fijo_ambos' ? (lowerHeight ?? 0) : 0);
  return openingHeight > 0 && taken >= openingHeight;
}

export function windowPanelsConfig(panels: WindowPanels, width: number, height: number): CompositeConfig {
  const config = { tipo: panels.kind, anchoTotal: width, altoTotal: height, altoFijo: panels.height ?? 0 };
  return panels.kind === 'fijo_ambos' ? { ...config, altoFijoInferior: panels.lowerHeight ?? 0 } : config;
}
