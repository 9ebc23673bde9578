/*
 * Holds the categories that materials can be filtered by, and finds the label and icon for a
 * material's category. Labels are getters, so `uiText` runs at each reading; a plain string would
 * keep the language in use when the module was loaded.
 */
import type { IconName } from '@/components/ui/icon';
import type { MaterialFilter } from '@/lib/inventory/material-filter';
import { uiText } from '@/lib/localization/ui-text';

interface CategoryOption {
  value: MaterialFilter['category'];
  readonly label: string;
  icon: IconName;
}

const OTHER_ICON = 'inventory-2';

/** What the list can be narrowed to. */
export const CATEGORIES: readonly CategoryOption[] = [
  {
    value: 'all',
    get label() {
      return uiText('Todos');
    },
    icon: 'apps',
  },
  {
    value: 'profile',
    get label() {
      return uiText('Perfiles');
    },
    icon: 'straighten',
  },
  {
    value: 'glass',
    get label() {
      return uiText('Vidrio');
    },
    icon: 'grid-on',
  },
  {
    value: 'duela',
    get label() {
      return uiText('Duela');
    },
    icon: 'view-stream',
  },
  {
    value: 'hardware',
    get label() {
      return uiText('Herrajes');
    },
    icon: 'construction',
  },
  {
    value: 'other',
    get label() {
      return uiText('Otros');
    },
    icon: OTHER_ICON,
  },
];

/**
 * Takes any string, as a material may carry a category that isn't listed. Undefined then sends
 * both callers to their fallback: 'tools' is labelled 'tools' and gets the icon of 'other'.
 */
const optionOf = (category: string) => CATEGORIES.find(({ value }) => value === category);

/** A category that this version doesn't know shows its key. */
export const categoryLabel = (category: string): string => optionOf(category)?.label ?? category;

export const categoryIcon = (category: string): IconName => optionOf(category)?.icon ?? OTHER_ICON;
