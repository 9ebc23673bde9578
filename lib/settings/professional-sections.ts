import type { ProfessionalKey } from './professional-defaults';
import type { ProfessionalField, ProfessionalSection } from './types';

/** Taken off a measure. */
const less = (key: ProfessionalKey, label: string): ProfessionalField => ({ key, label, operator: '-' });

/** Added to a measure. */
const plus = (key: ProfessionalKey, label: string): ProfessionalField => ({ key, label, operator: '+' });

/** How the workshop finds its cut adjustments, in screen order. The recesses of series 1400 stand in two sections each. */
export const PROFESSIONAL_SECTIONS: readonly ProfessionalSection[] = [
  {
    id: 'nacional_2',
    title: 'Nacional 2 Pulgadas',
    fields: [
      less('n2.marco_vertical', 'Perfiles verticales (chambrana)'),
      less('n2.hoja_corrediza_vertical', 'Hoja corrediza vertical (cerco y traslape)'),
      less('n2.hoja_fija_vertical', 'Hoja fija vertical (cerco y traslape)'),
      less('n2.hoja_horizontal_2', 'Descuento total horizontales — 2 hojas'),
      less('n2.hoja_horizontal_3', 'Descuento total horizontales — 3 hojas'),
      less('n2.hoja_horizontal_4', 'Descuento total horizontales — 4 hojas'),
      less('n2.riel_adicional', 'Riel adicional (2 corredizas)'),
      plus('n2.vidrio_ancho_adicional', 'Adicional del vidrio'),
    ],
  },
  {
    id: 'nacional_3',
    title: 'Nacional 3 Pulgadas',
    fields: [
      less('n3.marco_vertical', 'Perfiles verticales (chambrana)'),
      less('n3.hoja_corrediza_vertical', 'Hoja corrediza vertical (cerco y traslape)'),
      less('n3.hoja_fija_vertical', 'Hoja fija vertical (cerco y traslape)'),
      less('n3.hoja_horizontal_2', 'Descuento total horizontales — 2 hojas'),
      less('n3.hoja_horizontal_3', 'Descuento total horizontales — 3 hojas'),
      less('n3.hoja_horizontal_4', 'Descuento total horizontales — 4 hojas'),
      less('n3.riel_adicional', 'Riel adicional (2 corredizas)'),
      plus('n3.vidrio_ancho_adicional', 'Adicional del vidrio'),
    ],
  },
  {
    id: 'cancel_bano',
    title: 'Cancel de Baño',
    fields: [
      less('bano.riel_superior', 'Riel superior'),
      less('bano.guia_vertical', 'Guía vertical'),
      less('bano.guia_horizontal', 'Guía horizontal'),
      plus('bano.semi_horizontal_adicional', 'Adicional horizontal de semilujo'),
      less('bano.semi_vertical_fija', 'Semilujo vertical fijo'),
      less('bano.semi_vertical_corrediza', 'Semilujo vertical corredizo'),
      less('bano.plastico', 'Descuento de plástico'),
    ],
  },
  {
    id: 'puerta_ligera',
    title: 'Puerta Abatible Ligera',
    fields: [
      less('puerta_ligera.batiente_vertical', 'Batiente vertical'),
      less('puerta_ligera.cerco_vertical', 'Cerco chapa vertical'),
      less('puerta_ligera.horizontal_1', 'Descuento horizontal — 1 hoja'),
      less('puerta_ligera.horizontal_2', 'Descuento horizontal — 2 hojas'),
      plus('puerta_ligera.vidrio_ancho_adicional', 'Adicional del vidrio'),
    ],
  },
  {
    id: 'ventana_fija',
    title: 'Ventana Fija',
    fields: [
      less('fija2.bolsa_vertical', 'Bolsa vertical — 2 pulgadas'),
      less('fija3.bolsa_vertical', 'Bolsa vertical — 3 pulgadas'),
      plus('fija.vidrio_adicional', 'Adicional del vidrio'),
    ],
  },
  {
    id: 'compuestos',
    title: 'Fijos y Diseños Compuestos',
    fields: [
      less('compuesto.fijo_superior_2', 'Fijo superior vertical — 2 pulgadas'),
      less('compuesto.fijo_superior_3', 'Fijo superior vertical — 3 pulgadas'),
      less('compuesto.fijo_inferior_2', 'Fijo inferior vertical — 2 pulgadas'),
      less('compuesto.fijo_inferior_3', 'Fijo inferior vertical — 3 pulgadas'),
      less('compuesto.puerta_fijo_horizontal', 'Fijos de puerta horizontales'),
    ],
  },
  {
    id: 'serie_3500',
    title: 'Serie 3500',
    fields: [
      less('s3500.cerco_horizontal', 'Cerco horizontal'),
      less('s3500.hoja_vertical', 'Hoja vertical'),
      less('s3500.hoja_horizontal_2', 'Hoja horizontal — 2 hojas'),
      plus('s3500.hoja_horizontal_3', 'Holgura horizontal — 3 hojas'),
      less('s3500.hoja_horizontal_4', 'Hoja horizontal — 4 hojas'),
      less('s3500.union_4', 'Unión — 4 hojas'),
      less('s3500.vidrio_ancho', 'Descuento adicional ancho del vidrio'),
      less('s3500.vidrio_alto', 'Descuento adicional alto del vidrio'),
      less('s3500.recercado_h', 'Recercado horizontal'),
      less('s3500.recercado_v', 'Recercado vertical'),
    ],
  },
  {
    id: 'serie_4600',
    title: 'Serie 4600',
    fields: [
      less('s4600.hoja_vertical', 'Hoja perimetral vertical'),
      less('s4600.hoja_horizontal_2', 'Descuento horizontal — 2 hojas'),
      plus('s4600.hoja_horizontal_3', 'Holgura horizontal — 3 hojas'),
      plus('s4600.hoja_horizontal_4', 'Holgura horizontal — 4 hojas'),
      plus('s4600.hoja_horizontal_6', 'Holgura horizontal — 6 hojas'),
      less('s4600.tapa_central', 'Tapa hoja central'),
      less('s4600.union', 'Perfil unión — 4 y 6 hojas'),
      less('s4600.vidrio_alto', 'Descuento alto del vidrio'),
      less('s4600.vidrio_ancho', 'Descuento ancho del vidrio'),
      less('s4600.recercado', 'Descuento de recercado'),
    ],
  },
  {
    id: 'serie_1400_ventana_1',
    title: 'Serie 1400 — Ventana 1 Hoja / Proyectante',
    fields: [
      less('s1400.v1_hoja_h', 'Hoja horizontal'),
      less('s1400.v1_hoja_v', 'Hoja vertical'),
      less('s1400.v1_vidrio', 'Descuento adicional del vidrio'),
      less('s1400.v_recercado', 'Recercado ventana'),
    ],
  },
  {
    id: 'serie_1400_ventana_2',
    title: 'Serie 1400 — Ventana 2 Hojas',
    fields: [
      less('s1400.v2_hoja_h', 'Hoja horizontal'),
      less('s1400.v2_hoja_v', 'Hoja vertical'),
      less('s1400.v2_pilastra', 'Pilastra ventana'),
      less('s1400.v2_vidrio', 'Descuento adicional del vidrio'),
      less('s1400.v_recercado', 'Recercado ventana'),
    ],
  },
  {
    id: 'serie_1400_monumental',
    title: 'Serie 1400 — Puerta Monumental',
    fields: [
      less('s1400.pm_hoja_h', 'Hoja horizontal'),
      less('s1400.pm_hoja_v', 'Hoja vertical'),
      less('s1400.pm_zoclo', 'Zoclo inferior'),
      less('s1400.pm_vidrio_ancho', 'Descuento adicional ancho del vidrio'),
      less('s1400.pm_vidrio_alto', 'Descuento adicional alto del vidrio'),
      less('s1400.pm_recercado_h', 'Recercado horizontal'),
      less('s1400.pm_recercado_v', 'Recercado vertical'),
    ],
  },
  {
    id: 'serie_1400_puerta_1',
    title: 'Serie 1400 — Puerta 1 Hoja',
    fields: [
      less('s1400.p1_hoja_h', 'Hoja horizontal'),
      less('s1400.p1_hoja_v', 'Hoja vertical'),
      less('s1400.p1_zoclo', 'Zoclo inferior'),
      less('s1400.p1_vidrio_ancho', 'Descuento adicional ancho del vidrio'),
      less('s1400.p1_vidrio_alto', 'Descuento adicional alto del vidrio'),
      less('s1400.p_recercado', 'Recercado puerta'),
    ],
  },
  {
    id: 'serie_1400_puerta_2',
    title: 'Serie 1400 — Puerta 2 Hojas',
    fields: [
      less('s1400.p2_hoja_h', 'Hoja horizontal'),
      less('s1400.p2_hoja_v', 'Hoja vertical'),
      less('s1400.p2_zoclo', 'Zoclo inferior'),
      less('s1400.p2_pilastra', 'Pilastra ventana'),
      less('s1400.p2_vidrio_ancho', 'Descuento adicional ancho del vidrio'),
      less('s1400.p2_vidrio_alto', 'Descuento adicional alto del vidrio'),
      less('s1400.p_recercado', 'Recercado puerta'),
    ],
  },
  {
    id: 'serie_4000_ventana',
    title: 'Serie 4000 — Ventanas',
    fields: [
      less('s4000.v1_hoja_h', 'Hoja horizontal — 1 hoja'),
      less('s4000.v1_hoja_v', 'Hoja vertical — 1 hoja'),
      less('s4000.v2_hoja_h', 'Hoja horizontal — 2 hojas'),
      less('s4000.v2_hoja_v', 'Hoja vertical — 2 hojas'),
      less('s4000.v2_inversora', 'Inversora — 2 hojas'),
      less('s4000.recercado_ventana', 'Recercado ventana'),
    ],
  },
  {
    id: 'serie_4000_puerta',
    title: 'Serie 4000 — Puertas',
    fields: [
      less('s4000.p1_hoja_h', 'Hoja horizontal — 1 hoja'),
      less('s4000.p1_hoja_v', 'Hoja vertical — 1 hoja'),
      less('s4000.p1_arrastre', 'Arrastre puerta — 1 hoja'),
      less('s4000.p2_hoja_h', 'Hoja horizontal — 2 hojas'),
      less('s4000.p2_hoja_v', 'Hoja vertical — 2 hojas'),
      less('s4000.p2_inversora', 'Inversora — 2 hojas'),
      less('s4000.recercado_puerta', 'Recercado puerta'),
    ],
  },
  {
    id: 'serie_8500',
    title: 'Serie 8500',
    fields: [
      less('s8500.hoja_vertical', 'Hoja perimetral vertical'),
      plus('s8500.hoja_horizontal_2', 'Holgura horizontal — 2 hojas'),
      plus('s8500.hoja_horizontal_3', 'Holgura horizontal — 3 hojas'),
      plus('s8500.hoja_horizontal_4', 'Holgura horizontal — 4 hojas'),
      plus('s8500.hoja_horizontal_6', 'Holgura horizontal — 6 hojas'),
      less('s8500.gancho', 'Gancho central'),
      less('s8500.union', 'Unión — 4 y 6 hojas'),
      less('s8500.vidrio', 'Descuento adicional del vidrio'),
      less('s8500.recercado', 'Recercado'),
    ],
  },
  {
    id: 'serie_50',
    title: 'Serie 50',
    fields: [
      less('s50.batiente_horizontal', 'Batiente horizontal'),
      less('s50.cerco_vertical', 'Cerco lujo vertical'),
      less('s50.zoclo', 'Zoclo lujo'),
      less('s50.sello', 'Sello de hermeticidad'),
      less('s50.vidrio_ancho', 'Descuento ancho del vidrio'),
      less('s50.vidrio_alto', 'Descuento alto del vidrio'),
      less('s50.recercado_h', 'Recercado horizontal'),
      less('s50.recercado_v', 'Recercado vertical'),
    ],
  },
  {
    id: 'serie_80',
    title: 'Serie 80',
    fields: [
      less('s80.hoja_vertical', 'Hoja perimetral vertical'),
      less('s80.hoja_horizontal_2', 'Descuento horizontal — 2 hojas'),
      plus('s80.hoja_horizontal_3', 'Holgura horizontal — 3 hojas'),
      plus('s80.hoja_horizontal_4', 'Holgura horizontal — 4 hojas'),
      less('s80.vidrio_ancho_2', 'Descuento ancho del vidrio — 2 hojas'),
      less('s80.vidrio_ancho_3', 'Descuento ancho del vidrio — 3 hojas'),
      less('s80.vidrio_ancho_4', 'Descuento ancho del vidrio — 4 hojas'),
      less('s80.vidrio_alto', 'Descuento alto del vidrio'),
      less('s80.recercado', 'Recercado'),
    ],
  },
];
