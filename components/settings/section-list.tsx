/*
 * Lists the cards of the settings screen as data: what each is called, which icon it has and which
 * component fills it. The screen maps over the list, draws a folding card for each entry and keeps
 * by `id` which ones are open. Most entries name their component directly; the hardware catalogs
 * share one component and go through a small factory.
 */
import type { ComponentType } from 'react';
import type { IconName } from '@/components/ui/icon';
import type { Translator } from '@/lib/localization/types';
import { uiText } from '@/lib/localization/ui-text';
import type { DraftHardware } from '@/lib/settings/settings-draft';
import { HardwareSection } from './hardware/hardware-section';
import { LineCostsSection } from './line-costs-section';
import { ConditionsSection } from './papers/conditions-section';
import { LogoSection } from './papers/logo-section';
import { GlassMatrixSection } from './prices/glass-matrix-section';
import {
  ColoursSection,
  GlassProcessesSection,
  InsectScreenSection,
  MarginsSection,
  PlanksSection,
  PlasticSheetsSection,
} from './prices/price-sections';
import { ProfileCategoriesSection } from './prices/profile-categories-section';
import { LanguageAndUnitsSection } from './region/language-and-units';
import { RegionAndCurrencySection } from './region/region-and-currency';

/**
 * What a card needs before it is opened. The contents take no props, so an entry whose component
 * needs one wraps it in a function of its own.
 */
export interface SettingsSection {
  /**
   * The React key of the card and its key in the record of open cards, so it has to be unique in
   * the list.
   */
  id: string;
  /**
   * Drawn in the header of the card, so it shows while the section is folded too.
   */
  icon: IconName;
  /**
   * A function, called while the card is drawn: a plain text would be fixed when the module loads
   * and would miss a later change of language.
   */
  title: (t: Translator) => string;
  /**
   * Left out, it reaches the card as undefined.
   */
  accented?: boolean;
  /** Exists while the section is open. */
  Content: ComponentType;
}

/**
 * The ids differ from the names of the catalogs: `herrajes_2pulg` opens the rows that the draft
 * keeps under `herrajes2Pulg`.
 */
function hardware(id: string, catalog: DraftHardware, title: () => string): SettingsSection {
  // `Content` is created once per entry, when the list is built. Created anew at each drawing, it
  // would be another component type to React, which would then mount the section afresh and lose
  // its local state.
  return { id, icon: 'build', title, Content: () => <HardwareSection catalog={catalog} /> };
}

/** In the order of the screen. Titles that name a product or a measure are the same in every language. */
export const SETTINGS_SECTIONS: readonly SettingsSection[] = [
  {
    id: 'international',
    icon: 'translate',
    // Uses the translator that the card passes in; titles through `uiText` ignore that argument.
    title: (t) => t('settings.internationalTitle'),
    accented: true,
    Content: LanguageAndUnitsSection,
  },
  {
    id: 'regional',
    icon: 'public',
    title: (t) => t('settings.regionCurrency'),
    accented: true,
    Content: RegionAndCurrencySection,
  },
  {
    id: 'utilidad',
    icon: 'trending-up',
    title: () => uiText('Porcentajes de Utilidad'),
    accented: true,
    Content: MarginsSection,
  },
  { id: 'perfiles', icon: 'straighten', title: () => 'Perfiles de Aluminio', Content: ProfileCategoriesSection },
  {
    id: 'custom_lines',
    icon: 'view-in-ar',
    // The settings screen compares its `section` parameter with the id `custom_lines`: on a match
    // this card starts open and `international` starts folded. A new id has to be changed there as
    // well.
    title: () => uiText('Líneas Personalizadas'),
    Content: LineCostsSection,
  },
  { id: 'plasticos', icon: 'layers', title: () => 'Hojas de Plástico (Baño)', Content: PlasticSheetsSection },
  {
    id: 'vidrio',
    icon: 'grid-on',
    title: () => uiText('Precios de Vidrio (Procesos)'),
    Content: GlassProcessesSection,
  },
  {
    id: 'vidrio_matriz',
    icon: 'view-module',
    title: () => uiText('Precios por Tono + Espesor'),
    Content: GlassMatrixSection,
  },
  {
    id: 'duela_sencilla',
    icon: 'view-stream',
    title: () => 'Duela Sencilla (barra de 610 cm)',
    // Both plank cards share one component, and `list` tells it which prices to edit. The wrapper
    // stands in the constant list, so its identity stays the same between drawings.
    Content: () => <PlanksSection list="preciosDuelaSencilla" />,
  },
  {
    id: 'duela_doble_vista',
    icon: 'vertical-split',
    title: () => 'Duela Doble Vista (barra de 610 cm)',
    Content: () => <PlanksSection list="preciosDuelaDobleVista" />,
  },
  {
    id: 'colores',
    icon: 'palette',
    title: () => uiText('Colores de Aluminio (+ costo/m)'),
    Content: ColoursSection,
  },
  { id: 'mosquitero', icon: 'bug-report', title: () => 'Mosquitero (precio por m²)', Content: InsectScreenSection },
  hardware('herrajes_2pulg', 'herrajes2Pulg', () => uiText('Herrajes: 2 Pulgadas')),
  hardware('herrajes_3pulg', 'herrajes3Pulg', () => uiText('Herrajes: 3 Pulgadas')),
  hardware('herrajes_4600', 'herrajes4600', () => 'Herrajes: Serie 4600'),
  hardware('herrajes_bano', 'herrajesBano', () => 'Herrajes: Cancel de Baño'),
  hardware('herrajes_ventana_fija', 'herrajesVentanaFija', () => uiText('Herrajes: Ventana Fija')),
  hardware('herrajes_puerta', 'herrajesPuerta', () => 'Herrajes: Puerta Abatible'),
  hardware('herrajes_1400_ventana', 'herrajes1400Ventana', () => uiText('Herrajes: Serie 1400 · Ventanas')),
  hardware('herrajes_1400_puerta', 'herrajes1400Puerta', () => uiText('Herrajes: Serie 1400 · Puertas')),
  hardware('herrajes_3500', 'herrajes3500', () => 'Herrajes: Serie 3500 Corrediza'),
  hardware('herrajes_fijo_3500', 'herrajesFijoTubular3500', () => 'Herrajes: Serie 3500 Fijo Tubular'),
  hardware('herrajes_4000_ventana', 'herrajes4000Ventana', () => uiText('Herrajes: Serie 4000 · Ventanas')),
  hardware('herrajes_4000_puerta', 'herrajes4000Puerta', () => uiText('Herrajes: Serie 4000 · Puertas')),
  hardware('herrajes_8500', 'herrajes8500', () => 'Herrajes: Serie 8500'),
  hardware('herrajes_serie50', 'herrajesSerie50', () => 'Herrajes: Zodedivu Serie 50'),
  hardware('herrajes_serie80', 'herrajesSerie80', () => 'Herrajes: Zodedivu Serie 80'),
  { id: 'logo', icon: 'image', title: () => uiText('Logo de Empresa (PDF)'), Content: LogoSection },
  {
    id: 'condiciones',
    icon: 'article',
    title: () => uiText('Condiciones de Cotización (PDF)'),
    accented: true,
    Content: ConditionsSection,
  },
];
