import { withEntry } from '@/lib/records/with-entry';
import type {
  CustomGlassUsage,
  CustomGridUsage,
  CustomHardwareUsage,
  CustomLineDefinitionV2,
  CustomProfile,
  CustomProfileUsage,
  CustomVariant,
} from '../types';
import type { Edit } from './edits';
import {
  commonFrameUsages,
  frameUsageKey,
  removeCommonFrameUsage,
  replaceFrameUsage,
  upsertCommonFrameUsage,
} from './frame-usages';
import { createEmptyHardwareUsage } from './hardware';
import { createSimplifiedProfileUsage } from './usages';
import { updateCustomVariant } from './variants';

type Line = CustomLineDefinitionV2;

/** What a variant lists, by the name of the list. */
export interface Listed {
  profileUsages: CustomProfileUsage;
  gridUsages: CustomGridUsage;
  glassUsages: CustomGlassUsage;
}

type Lists = { [Name in keyof Listed]?: Listed[Name][] };

/** New usages need the line for their ids. */
export const editVariant =
  (variantId: string, edit: (variant: CustomVariant, line: Line) => CustomVariant): Edit<Line> =>
  (line) => {
    const variant = line.variants?.find(({ id }) => id === variantId);
    const edited = variant && edit(variant, line);
    return !edited || edited === variant ? line : updateCustomVariant(line, edited);
  };

export const editUsage =
  <Name extends keyof Listed>(list: Name, usageId: string, edit: Edit<Listed[Name]>): Edit<CustomVariant> =>
  (variant) => {
    const usages = usagesOf(variant, list);
    const usage = usages.find(({ id }) => id === usageId);
    const edited = usage && edit(usage);
    if (!edited || edited === usage) return variant;
    return { ...variant, [list]: withEntry(usages, usage, edited) };
  };

export const addUsage =
  <Name extends keyof Listed>(list: Name, usage: Listed[Name]): Edit<CustomVariant> =>
  (variant) => ({ ...variant, [list]: [...usagesOf(variant, list), usage] });

export const removeUsage =
  (list: keyof Listed, usageId: string): Edit<CustomVariant> =>
  (variant) => ({ ...variant, [list]: usagesOf(variant, list).filter(({ id }) => id !== usageId) });

function usagesOf<Name extends keyof Listed>(variant: CustomVariant, list: Name): Listed[Name][] {
  const lists: Lists = variant;
  return lists[list] ?? [];
}

/** A lying cut of the profile, as long as the opening until the user says more. */
export const addProfileUsage = (variantId: string, profile: CustomProfile): Edit<Line> =>
  editVariant(variantId, (variant, line) =>
    addUsage('profileUsages', createSimplifiedProfileUsage(line, variant, profile, 'horizontal'))(variant),
  );

/** The same for the frame, which every variant gets. */
export const addFrameUsage =
  (variantId: string, profile: CustomProfile): Edit<Line> =>
  (line) => {
    const variant = line.variants?.find(({ id }) => id === variantId);
    if (!variant) return line;
    return upsertCommonFrameUsage(line, createSimplifiedProfileUsage(line, variant, profile, 'horizontal'));
  };

/** The cut is named by any of its copies that the builder lists. */
export const editFrameUsage =
  (usageId: string, edit: Edit<CustomProfileUsage>): Edit<Line> =>
  (line) => {
    const usage = commonFrameUsages(line).find(({ id }) => id === usageId);
    const edited = usage && edit(usage);
    return !edited || edited === usage ? line : replaceFrameUsage(line, usage, edited);
  };

export const removeFrameUsage =
  (usageId: string): Edit<Line> =>
  (line) => {
    const usage = commonFrameUsages(line).find(({ id }) => id === usageId);
    return usage ? removeCommonFrameUsage(line, frameUsageKey(usage)) : line;
  };

/** Null: no usage of the earlier builder has been filled in; a variant without one doesn't use the item. */
export function hardwareQuantity(usages: CustomVariant['hardwareUsages'], hardwareId: string): number | null {
  const usage = usages?.find((one) => one.hardwareId === hardwareId);
  return usage ? usage.quantity : 0;
}

/** How many of a hardware item one piece of the variant takes. */
export const enterHardwareQuantity = (variantId: string, hardwareId: string, quantity: number): Edit<Line> =>
  editVariant(variantId, (variant, line) => {
    if (hardwareQuantity(variant.hardwareUsages, hardwareId) === quantity) return variant;
    const usages = variant.hardwareUsages ?? [];
    const earlier = usages.find((usage) => usage.hardwareId === hardwareId);
    const entered: CustomHardwareUsage = {
      ...(earlier ?? createEmptyHardwareUsage(line, variant, hardwareId)),
      quantity,
      scope: { type: 'modulation_total' },
    };
    return {
      ...variant,
      hardwareUsages: withEntry(usages, earlier, entered),
    };
  });
