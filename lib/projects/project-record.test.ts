/*
 * Checks a project's record from its beginning to its use in quotations: how it is created, read
 * back from incomplete data, given new openings and copied into a reference. The samples of
 * projectWith pass through normalizeProject, so they carry the same defaults as stored records.
 * Fixed times keep ids and dates comparable.
 */
import { expect, test } from 'vitest';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { createProject, createProjectId, createProjectOpening } from './new-project';
import { normalizeProject, normalizeProjectOpening } from './normalize-project';
import { createOpeningReference } from './opening-reference';
import { isOpeningQuoted, openingReferencesForPieces } from './quoted-openings';
import type { Project } from './types';

const NEW_YEAR = new Date('2024-01-01T00:00:00.000Z');
const CLIENT = { nombre: ' Ana Torres ', telefono: '', direccion: '', notas: '' };

/**
 * A case names only the fields it is about; normalizeProject fills in the rest. The throw also
 * takes null out of the type.
 */
function projectWith(...openings: object[]): Project {
  const project = normalizeProject({ id: 'P', survey: { openings } });
  if (!project) throw new Error('a project with an id is one');
  return project;
}

test('a new project is named and stored trimmed, under an id that tells what was typed', () => {
  // LQU5M2O0 is the time in milliseconds in base 36, and 0AKBZQH the hash, filled up with a zero
  // to seven digits.
  expect(createProjectId({ title: 'abc', client: {} }, NEW_YEAR)).toBe('PRJ-LQU5M2O0-0AKBZQH');
  const input = { title: ' Torre ', client: CLIENT };
  const project = createProject(input, NEW_YEAR);
  // The id is hashed from the input as typed, spaces included, while title and client are trimmed.
  // The client's empty proyecto takes the title.
  expect(project).toMatchObject({
    id: createProjectId(input, NEW_YEAR),
    title: 'Torre',
    client: { nombre: 'Ana Torres', proyecto: 'Torre' },
    survey: { visitDate: '2024-01-01', openings: [] },
  });
  // The stored text must not change when the project is read and written again.
  expect(JSON.stringify(normalizeProject(project))).toBe(JSON.stringify(project));
});

test('whatever is stored is read as a project, unless it has no id', () => {
  for (const value of [null, [], {}, { id: '' }, { id: 7 }]) expect(normalizeProject(value)).toBeNull();
  expect(normalizeProject({ id: 'P', title: '', client: { proyecto: 'Torre' } })?.title).toBe('Torre');
  // An unknown status falls back to the first stage, a list in place of the survey counts as an
  // empty one, and the visit takes the first ten characters of createdAt.
  expect(normalizeProject({ id: 'P', status: 'entregado', survey: [], createdAt: '2026-05-01T10:00:00Z' })).toEqual({
    schemaVersion: 1,
    id: 'P',
    createdAt: '2026-05-01T10:00:00Z',
    updatedAt: '2026-05-01T10:00:00Z',
    title: 'Proyecto sin nombre',
    status: 'levantamiento',
    client: { nombre: '', telefono: '', direccion: '', proyecto: '', notas: '' },
    survey: { visitDate: '2026-05-01', technician: '', generalNotes: '', photoUris: [], openings: [] },
  });
  const visited = normalizeProject({ id: 'P', createdAt: '2026-05-01', survey: { visitDate: '2026-05-09' } });
  expect(visited?.survey.visitDate).toBe('2026-05-09');
  // The third opening has position 2, and its id and label count from 1. The empty text and the
  // number are dropped from its photos.
  const third = projectWith({}, {}, { photoUris: ['', 7, 'file:///a.jpg'] }).survey.openings[2];
  expect(third).toMatchObject({ id: 'P-opening-3', label: 'Hueco 3', photoUris: ['file:///a.jpg'] });
});

// Each value is read both as a width and as a quantity. The number 2.5 is no whole count and gives
// 1, while the text "2.5" is parsed up to its point and gives 2. 5000 stays a width, but as a
// quantity it is held to 1000.
test.each([
  [0, null, 1],
  [-5, null, 1],
  ['ancho', null, 1],
  [null, null, 1],
  ['120.5 cm', 120.5, 120],
  [2.5, 2.5, 1],
  ['2.5', 2.5, 2],
  [5000, 5000, 1000],
])('%j is the measure %j and the quantity %j', (stored, measure, quantity) => {
  const opening = normalizeProjectOpening({ widthCm: stored, quantity: stored }, 'P', 0);
  expect([opening.widthCm, opening.quantity]).toEqual([measure, quantity]);
});

test('a new opening takes no number that one of the survey or of a quotation has', () => {
  const project = projectWith({ id: 'P-opening-1' }, { id: 'P-opening-7' });
  // The number follows the highest one, 7, and doesn't fill the gap after 1.
  expect(createProjectOpening(project)).toMatchObject({ id: 'P-opening-8', label: 'Hueco 8', quantity: 1 });
  // 9 comes from a quotation and raises the next number to 10; 30 belongs to another project's
  // prefix and is left out.
  expect(createProjectOpening(project, ['P-opening-9', 'Q-opening-30']).id).toBe('P-opening-10');
  expect(createProjectOpening(projectWith()).id).toBe('P-opening-1');
});

test('a quotation takes along an opening as it was measured', () => {
  const project = projectWith({ id: 'a', widthCm: 120, photoUris: ['file:///a.jpg'] });
  const reference = createOpeningReference(project, 'a', NEW_YEAR);
  expect(reference).toMatchObject({ capturedAt: NEW_YEAR.toISOString(), projectId: 'P', openingId: 'a', widthCm: 120 });
  // The opening's id is carried as openingId alone.
  expect(reference).not.toHaveProperty('id');
  // Changes the project after the reference was made; the reference has its own list, so it still
  // shows one photo.
  project.survey.openings[0]?.photoUris.push('file:///b.jpg');
  expect(reference?.photoUris).toEqual(['file:///a.jpg']);
  expect(createOpeningReference(project, 'b')).toBeNull();

  // A null reference has already failed above; this only narrows the type.
  if (!reference) return;
  const piece = (openingId: string, label: string) => ({ openingId, openingReference: { ...reference, label } });
  // Two pieces share opening "a": one reference remains for it, in the first one's place but with
  // the later label.
  const references = openingReferencesForPieces([piece('a', 'old'), piece('b', 'other'), piece('a', 'new')]);
  expect(references.map(({ label }) => label)).toEqual(['new', 'other']);
});

test('an opening that only a piece names is quoted', () => {
  // The piece is given an openingId and no openingReference, so the id must be enough for a match.
  const quotation = sampleQuotation({ piezas: [samplePiece({ openingId: 'a' })] });
  expect(isOpeningQuoted('a', [quotation])).toBe(true);
  expect(isOpeningQuoted('b', [quotation])).toBe(false);
});
