/*
 * Takes stored lines of the earlier form, complete and damaged, through the conversion to the
 * newer one. A complete line has to come back unchanged; a damaged one has to give a line together
 * with issues that name the problem and its path. The last test converts a whole list, where the
 * number of lines is limited and repeated ids are replaced.
 */
import { expect, test } from 'vitest';
import { deterministicCustomLineId } from '../line-id';
import type { CustomLineDefinitionV2 } from '../types';
import { validateCustomLineDefinitionV2 } from '../validate-definition';
import { migrateCustomLinesV1ToEnvelopeV2, migrateCustomLinesV1ToV2, migrateCustomLineV1ToV2 } from './migration';
import { customLineDefinitionV2ToV1 } from './view';

const byBase = (...operations: unknown[]) => ({ variable: 'B', operations });
/**
 * Takes unknown, because the damaged cases pass text such as 'x' and '4'.
 */
const minus = (value: unknown) => ({ operator: '-', value });

const stored = {
  id: 'workshop',
  nombre: 'Corrediza 70',
  serie: 'S70',
  tipoApertura: 'corrediza',
  modulaciones: [
    {
      hojas: 2,
      activa: true,
      horizontales: [{ id: 'top', nombre: 'Superior', formula: byBase({ operator: '/', value: 2 }), cantidad: 2 }],
      vidrioFija: { descuentoAltura: 3, descuentoBase: 0 },
      vidrioCorrediza: { descuentoAltura: 4, descuentoBase: 2 },
    },
  ],
  perfilesMarco: [{ id: 'head', nombre: 'Cabezal', formula: byBase(), cantidad: 1, posicion: 'horizontal' }],
  perfilesHojaVertical: [
    {
      id: 'stile',
      nombre: 'Cerco',
      formula: { variable: 'A', operations: [minus(3)] },
      cantidad: 4,
      posicion: 'vertical',
    },
  ],
  perfilesAdicionales: [{ id: 'drip', nombre: 'Goterón', formula: byBase(), cantidad: 1, aplicaPorHoja: true }],
  herrajes: [{ id: 'wheel', nombre: 'Carretilla', cantidadBase: 2, precio: 80, aplicaPorHoja: true }],
  perfilesCuadricula: [{ id: 'muntin', nombre: 'Intermedio', anchoPerfil: 2.5, precioMetroLineal: 30 }],
  createdAt: '2024-05-01T10:00:00.000Z',
  updatedAt: '2024-06-01T10:00:00.000Z',
};

/**
 * Puts code and path in one text, so that an issue reported at the wrong place fails as well.
 */
const issuesOf = ({ review }: CustomLineDefinitionV2) => review.issues.map(({ code, path }) => `${code} ${path}`);

test('an id depends on what a record holds, not on the order of its keys', () => {
  const id = (value: unknown) => deterministicCustomLineId('line', 'path', 0, value);
  expect(id({ a: 1, B: [null], c: undefined })).toBe(id({ c: undefined, B: [null], a: 1 }));
  // A key that holds undefined and one that holds null are different contents.
  expect(id({ c: undefined })).not.toBe(id({ c: null }));
});

test('a line of the earlier form keeps all it says and comes back the same', () => {
  const line = migrateCustomLineV1ToV2(stored);
  expect(validateCustomLineDefinitionV2(line)).toEqual([]);
  // The profiles of all lists end up in one, with the horizontals of the modulation after those of
  // the line itself.
  expect(line.profiles.map(({ id, category }) => `${id} ${category}`)).toEqual([
    'head frame',
    'stile leaf_vertical',
    'drip additional',
    'top leaf_horizontal',
  ]);
  // A discount of 0 gives no operation, yet it has to come back as 0 in the round trip below.
  expect(line.glassRules[0]?.width?.operations).toEqual([]);
  expect(line.glassRules[1]?.width?.operations).toEqual([{ operator: '-', value: 2 }]);
  // Even a complete line needs review, since the earlier form has no prices, cut angles or bar
  // data for its profiles.
  expect(line.review.status).toBe('requires_review');
  expect(customLineDefinitionV2ToV1(line)).toEqual(stored);
});

test('what an earlier line leaves open or says wrongly is named, and the rest is kept', () => {
  // Has the id of the entry before it. Its fifth operation lies beyond the four that are read.
  const twin = {
    id: 'same',
    formula: byBase(minus(1), { operator: '^', value: 2 }, minus('x'), minus('4'), minus(5)),
  };
  // With perfilesHojaVertical undefined the list is taken from perfilesHoja, and its reports carry
  // that name.
  const line = migrateCustomLineV1ToV2({
    ...stored,
    nombre: ' ',
    createdAt: 'ayer',
    modulaciones: [{ hojas: 5 }, 'rota', { hojas: '4', activa: 'sí', vidrioFija: { descuentoBase: 'x' } }],
    perfilesMarco: [{ id: 'same', formula: { variable: 'C' }, cantidad: 'dos' }, twin],
    perfilesHojaVertical: undefined,
    perfilesHoja: stored.perfilesHojaVertical,
  });
  // A time that can't be read becomes the start of 1970, so the result doesn't depend on when the
  // conversion runs.
  expect(line.createdAt).toBe('1970-01-01T00:00:00.000Z');
  // The count 5 and the text 'rota' are left out, '4' is read as 4, and 'sí' is not true, so the
  // one that remains is inactive.
  expect(line.modulations.map(({ leafCount, active }) => [leafCount, active])).toEqual([[4, false]]);
  // The unreadable 'x' and the missing height discount both become null.
  expect(line.glassRules[0]).toMatchObject({ width: null, legacyDiscounts: { widthCm: null, heightCm: null } });
  expect(line.profiles[1]?.formula?.operations).toEqual([minus(1), minus(4)]);
  // The new id comes from the place and content of the entry, so converting the same record again
  // gives the same id.
  expect(line.profiles[1]?.id).toBe(
    deterministicCustomLineId('workshop', 'perfilesMarco.duplicate', 1, { attempt: 0, source: twin }),
  );
  // Other issues may stand beside these. Paths count places in the stored list, so the only
  // modulation that is kept is still modulaciones[2].
  expect(issuesOf(line)).toEqual(
    expect.arrayContaining([
      'NAME_MISSING nombre',
      'INVALID_LEGACY_VALUE perfilesMarco[0].cantidad',
      'PROFILE_FORMULA_MISSING perfilesMarco[0].formula',
      'DUPLICATE_ID_REPAIRED perfilesMarco[1].id',
      'INVALID_LEGACY_VALUE perfilesMarco[1].formula.operations[1]',
      'INVALID_LEGACY_VALUE perfilesMarco[1].formula.operations[2].value',
      'CUT_ANGLES_UNCONFIGURED perfilesHoja[0].cutEnds',
      'INVALID_LEGACY_VALUE modulaciones[0].hojas',
      'LEGACY_GLASS_RULE_AMBIGUOUS modulaciones[2].vidrioFija',
      'NO_ACTIVE_MODULATION modulaciones',
    ]),
  );
});

test('the earlier list gives at most ten lines, each with its own id, and the time of the newest', () => {
  // Twelve entries: two lines with the same id, then ten empty records, of which eight find room.
  const envelope = migrateCustomLinesV1ToEnvelopeV2([
    stored,
    { ...stored, updatedAt: '2025-01-01T00:00:00.000Z' },
    ...Array.from({ length: 10 }, () => ({})),
  ]);
  expect(envelope).toMatchObject({ storageRevision: 1, updatedAt: '2025-01-01T00:00:00.000Z' });
  expect(new Set(envelope.lines.map(({ id }) => id)).size).toBe(10);
  // The repair of a repeated line id is reported after the issues of the line's own parts.
  expect(issuesOf(envelope.lines[1] as CustomLineDefinitionV2).at(-1)).toBe('DUPLICATE_ID_REPAIRED id');
  // Stored data that is not a list gives no lines instead of an error.
  expect(migrateCustomLinesV1ToV2('no es una lista')).toEqual([]);
});
