/*
 * Works out which profiles and hardware of custom lines the open work orders need, as options that
 * can be linked to a material. Work orders are narrowed to the open ones, their reservations give
 * the requirements, and each requirement's key is read back into a source. Names are joined from
 * the current lines, the quotations and the settings. Nothing is stored: the list is derived anew
 * from what is passed in.
 */
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { jobsThatAreOver } from '@/lib/quote/finished-quotations';
import type { Quotation } from '@/lib/quote/quotation';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { finishNames } from './catalog';
import { UNNAMED_LINE } from './custom-sources';
import { ownSourceOfKey } from './source-key';
import type { CustomInventorySourceOption, InventoryRequirement, InventoryState } from './types';

interface OrderedFrom {
  record: Pick<InventoryState, 'reservations' | 'workOrders'>;
  lines: readonly CustomLineDefinitionV2[];
  history: readonly Quotation[];
  settings: AppSettings;
}

/**
 * What open orders take of the workshop's own lines, linked or not: also hardware, and profiles of lines that were
 * deleted since or came with a quotation.
 */
export function buildOrderedSourceOptions(ordered: OrderedFrom): CustomInventorySourceOption[] {
  const lineNames = namesOfLines(ordered);
  const finishName = finishNames(ordered.settings.aluminumFinishes);
  const options = new Map<string, CustomInventorySourceOption>();
  for (const requirement of openRequirements(ordered)) {
    const { sourceKey, label } = requirement;
    // A key that was met before and a key that is not of a custom line both give null and are
    // skipped, so the first requirement of a source decides its label and bar length.
    const source = options.has(sourceKey) ? null : ownSourceOfKey(sourceKey);
    if (!source) continue;
    const option = { source, sourceKey, lineName: lineNames.get(source.lineId) || UNNAMED_LINE };
    // Only the last part of a profile's label is cut off as its finish: "Marco · A · Natural"
    // gives "Marco · A". A hardware label is kept whole.
    options.set(
      sourceKey,
      source.kind === 'custom_hardware'
        ? { ...option, materialName: label, finishName: '' }
        : {
            ...option,
            materialName: withoutFinish(label),
            finishName: finishName(source.finishId),
            defaultLengthCm: barLengthOf(requirement),
          },
    );
  }
  return [...options.values()];
}

function openRequirements({ record, history }: OrderedFrom): InventoryRequirement[] {
  const isOver = jobsThatAreOver(history);
  // Both must hold: the order's own status is open, and its quotation's job is not over.
  const open = new Set(
    record.workOrders
      .filter(({ status, quotationId }) => ['ready', 'in_production'].includes(status) && !isOver(quotationId))
      .map(({ id }) => id),
  );
  // Reservations are matched by work order, and a requirement that is linked already is kept.
  return record.reservations
    .filter(({ status, workOrderId = '' }) => status !== 'released' && open.has(workOrderId))
    .map(({ requirement }) => requirement)
    .filter(({ status }) => status !== 'manual_only');
}

/** By their ids. Of a line that the workshop no longer has, quotations still know the name. */
function namesOfLines({ lines, history }: OrderedFrom): ReadonlyMap<string, string> {
  // Later entries of a map replace earlier ones, so the current lines come last: a renamed line
  // shows its present name, not the one in an old quotation.
  const bundles = history.flatMap(({ piezas }) => piezas.flatMap(({ customLineBundle }) => customLineBundle ?? []));
  return new Map([
    ...bundles.map(({ lineId, lineName }) => [lineId, lineName] as const),
    ...lines.map(({ id, name }) => [id, name] as const),
  ]);
}

/** A profile's need is called after the profile and its finish: "Marco · Natural". */
const withoutFinish = (label: string): string => label.slice(0, label.lastIndexOf(' · '));

/**
 * The first planned bar speaks for all; a requirement with no planned bars gets the standard
 * length.
 */
const barLengthOf = (requirement: InventoryRequirement): number =>
  ('plannedBars' in requirement ? requirement.plannedBars[0]?.barLengthCm : undefined) ?? STANDARD_BAR;
