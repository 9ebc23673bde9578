import { plainText } from '@/lib/records/plain-text';
import type { GuideSection } from './sections';

/** Without accents and capitals: "cotizacion" finds "Cotización", "ano" finds "año". */
export const normalizeSearch = plainText;

/** The topics that hold what was typed, in their order; all of them while nothing was. */
export function findSections(sections: readonly GuideSection[], query: string): readonly GuideSection[] {
  const searched = normalizeSearch(query);
  return searched === '' ? sections : sections.filter((section) => searchText(section).includes(searched));
}

const searchText = ({ title, summary, shortcut, steps }: GuideSection): string =>
  normalizeSearch([title, summary, shortcut?.label ?? '', ...steps].join(' '));
