import { expect, test } from 'vitest';
import { stockOf } from './inventory-fixture';
import { searchMaterials } from './material-filter';

const { items } = stockOf();

test.each([
  ['serie 4000 junquillo blanco', ['Junquillo · Serie 4000 · Blanco']],
  ['SILICON', ['Silicón · Universal']],
  ['vidrio tintex 9', ['Tintex · 9 mm']],
  // What stands so in a name brings no "Riel Adicional", which has all of its words.
  ['riel · línea nacional 2 pulgadas · natural', ['Riel · Línea Nacional 2 pulgadas · Natural']],
  ['junquillo serie 9999', []],
])('"%s" finds %j', (searchText, names) => {
  expect(searchMaterials(items, searchText).map(({ canonicalName }) => canonicalName)).toEqual(names);
});
