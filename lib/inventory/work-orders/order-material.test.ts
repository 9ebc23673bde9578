/*
 * Follows orders through production, completion and installation to check which of their
 * reservations still count as open needs, and checks the words in which a shortage is told. Each
 * step feeds the state it returns into the next, so an order is read as its real life cycle leaves
 * it.
 */
import { expect, test } from 'vitest';
import {
  at,
  calculatedQuotation,
  OWN_RAIL,
  ownRailQuotation,
  RAIL,
  railQuotation,
  stockOf,
} from '../inventory-fixture';
import { setInstallationStatus } from '../installations';
import { setInventoryMaterialLink } from '../material-links';
import type { InventoryState } from '../types';
import { openNeeds, shortageText } from './order-material';
import { startQuotationProduction } from './start-production';
import { completeWorkOrder, createQuotationWorkOrder, currentWorkOrder } from './work-orders';

test('a finished order lacks only glass to size, and nothing once it is installed or its job is over', () => {
  const quotation = calculatedQuotation([{ templado: true, templadoSupplyMode: 'purchased_to_size' }]);
  const { id } = quotation;
  // The ids in "over" play the jobs that have ended; without one the order's own status and its
  // installation decide.
  const needsOf = (state: InventoryState, ...over: string[]) => {
    const order = currentWorkOrder(state, id);
    return order && openNeeds(state, order, (job) => over.includes(job)).map(({ requirement }) => requirement.status);
  };
  const started = startQuotationProduction(stockOf(), quotation);
  // Compared as sets, since several reservations can share a requirement status.
  expect(new Set(needsOf(started))).toEqual(new Set(['linked', 'manual_only', 'purchase_to_size']));
  expect(needsOf(started, id)).toEqual([]);

  const finished = completeWorkOrder(started, `work-order:${id}`);
  // Completion swaps the filter from lacksMaterial to awaitsPanes, which drops the linked and
  // manual needs.
  expect(needsOf(finished)).toEqual(['purchase_to_size']);
  expect(needsOf(finished, id)).toEqual([]);
  expect(needsOf(setInstallationStatus(finished, `installation:work-order:${id}`, 'installed'))).toEqual([]);
});

test('an order says that the bars of an own line have to be linked before they can be bought', () => {
  const lacked = (state: InventoryState) => state.reservations.map(shortageText);
  // The shortage counts cuts: 300 and 200 make 2.
  const own = createQuotationWorkOrder(stockOf(), ownRailQuotation('1', 300, 200), at(5));
  const plain = 'Faltan 2 unidad(es) física(s).';
  expect(lacked(own)).toEqual([`${plain} Para comprarlo, vincúlalo antes en Inventario, “Vínculos custom”.`]);
  // Linking gives the reservation a material, and the advice to link goes away.
  expect(lacked(setInventoryMaterialLink(own, OWN_RAIL, RAIL, at(6), 'link'))).toEqual([plain]);
  expect(lacked(createQuotationWorkOrder(stockOf(), railQuotation('2', 300, 200), at(5)))).toEqual([plain]);
});
