/*
 * Pure functions that turn a stored line into the short texts and yes/no answers shown on its
 * card. Readiness comes from two statuses together, and the other status helpers build on it. The
 * summaries prefer the newer list fields and fall back to the earlier form of the data when those
 * are empty.
 */
import { isBuilderLine } from '@/lib/custom-lines/builder/line';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { Translator } from '@/lib/localization/types';
import { ownValue } from '@/lib/records/own-value';
import { APERTURE_TITLES } from '../apertures';

type Line = CustomLineDefinitionV2;

/**
 * Both statuses must agree. A line without builder data is never ready, whatever its review says.
 */
export const isReady = ({ review, builder }: Line): boolean =>
  review.status === 'ready' && builder?.status === 'configuration_complete';

/** Begun in the builder, and still to be finished there. */
export const isPending = (line: Line): boolean => isBuilderLine(line) && !isReady(line);

export function statusLabel(line: Line, t: Translator): string {
  // Order matters: a ready line also has a complete configuration, so testing that first would
  // hide the ready label.
  if (isReady(line)) return t('custom.ready');
  if (line.builder?.status === 'configuration_complete') return t('custom.baseComplete');
  if (isBuilderLine(line)) return t('custom.draft');
  return line.review.status === 'requires_review' ? t('custom.requiresReview') : 'Legacy V2';
}

/** Lines of the earlier form have one opening, which only their first record names. */
export function apertureSummary({ supportedApertures = [], legacyCompatibility }: Line, t: Translator): string {
  const earlier = legacyCompatibility?.originalApertureType;
  const apertures = supportedApertures.length > 0 || !earlier ? supportedApertures : [earlier];
  // An id without a title of its own is shown as it is.
  const titles = apertures.map((id) => ownValue<string>(APERTURE_TITLES, id) ?? id);
  return titles.join(', ') || t('custom.noApertures');
}

export function modulationSummary({ supportedLeafCounts = [], modulations }: Line, t: Translator): string {
  const earlier = modulations.filter(({ active }) => active).map(({ leafCount }) => leafCount);
  const counts = supportedLeafCounts.length > 0 ? supportedLeafCounts : earlier;
  // Counts 2 and 4 give "2H, 4H". An empty list joins to an empty string, which falls through to
  // the text for no modulation.
  return counts.map((count) => `${count}H`).join(', ') || t('custom.noModulation');
}
