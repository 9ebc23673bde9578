import { plainFormula } from '../formulas';
import { visualGridCount } from '../grid-templates';
import type {
  CustomFormula,
  CustomGlassUsage,
  CustomGridTemplate,
  CustomGridUsage,
  CustomOrientation,
  CustomProfileUsage,
  CustomVariant,
} from '../types';
import type { Edit } from './edits';

/** What the cards of the configuration change in a cut. */

type Cut = CustomProfileUsage | CustomGridUsage;

/** A piece lies until the user stands it up. */
export const shownOrientation = ({ orientation }: Pick<Cut, 'orientation'>): CustomOrientation =>
  orientation === 'vertical' ? 'vertical' : 'horizontal';

/**
 * A lying piece is measured from the opening's base, a standing one from its height. The very same formula when it already
 * is.
 */
export function formulaForOrientation(
  formula: CustomFormula | null | undefined,
  orientation: CustomOrientation,
): CustomFormula {
  const variable = orientation === 'horizontal' ? 'B' : 'A';
  if (!formula) return plainFormula(variable);
  return formula.variable === variable ? formula : { ...formula, variable };
}

export const shownFormula = (cut: Cut): CustomFormula => formulaForOrientation(cut.formula, shownOrientation(cut));

/**
 * An edit of a cut, which also stores the formula as the card shows it: cuts of the earlier builder can lie and be measured
 * from the height.
 */
export const editCut =
  <Usage extends Cut>(edit: Edit<Usage>): Edit<Usage> =>
  (cut) => {
    const edited = edit(cut);
    return edited === cut ? cut : { ...edited, formula: shownFormula(edited) };
  };

export const editCutFormula = <Usage extends Cut>(edit: Edit<CustomFormula>): Edit<Usage> =>
  editCut((cut) => {
    const shown = shownFormula(cut);
    const formula = edit(shown);
    return formula === shown ? cut : { ...cut, formula };
  });

/** A number field reports again when it is left, changed or not. */
export const enterQuantity =
  <Usage extends { quantity: number | null }>(quantity: number | null): Edit<Usage> =>
  (usage) =>
    usage.quantity === quantity ? usage : { ...usage, quantity };

/** Turned, a muntin is drawn as often as the design has it in that direction. */
export const turnGridUsage = (template: CustomGridTemplate, orientation: CustomOrientation): Edit<CustomGridUsage> =>
  editCut((usage) => ({ ...usage, orientation, visualElementCount: visualGridCount(template, orientation) }));

export type PanelSide = 'widthFormula' | 'heightFormula';

/** A panel's base comes from the opening's base, its height from the opening's height. */
export const panelFormula = (panel: CustomGlassUsage, side: PanelSide): CustomFormula =>
  formulaForOrientation(panel[side], side === 'widthFormula' ? 'horizontal' : 'vertical');

/** All cuts and panels measured as their cards show them. */
export function withShownFormulas(variant: CustomVariant): CustomVariant {
  const withShown = <Usage extends Cut>(cut: Usage): Usage => ({ ...cut, formula: shownFormula(cut) });
  return {
    ...variant,
    profileUsages: variant.profileUsages.map(withShown),
    gridUsages: variant.gridUsages?.map(withShown),
    glassUsages: variant.glassUsages?.map((panel) => ({
      ...panel,
      widthFormula: panelFormula(panel, 'widthFormula'),
      heightFormula: panelFormula(panel, 'heightFormula'),
    })),
  };
}

export const editPanelFormula =
  (side: PanelSide, edit: Edit<CustomFormula>): Edit<CustomGlassUsage> =>
  (panel) => {
    const shown = panelFormula(panel, side);
    const formula = edit(shown);
    return formula === shown ? panel : { ...panel, [side]: formula };
  };
