import { expect, test } from 'vitest';
import { normalizeProfessionalSettings } from './professional';
import {
  commitProfessionalValue,
  professionalDraft,
  typedProfessionalValues,
  typeProfessionalValue,
  withStoredMeanwhile,
} from './professional-draft';

const KEY = 's1400.v_recercado';
const stored = professionalDraft(normalizeProfessionalSettings({ [KEY]: 10.8 }));

// A cut by a misread adjustment is a lost bar: what isn't plainly a length leaves the number before it.
test.each([
  ['2,50', 2.5],
  [' 12.25 ', 12.25],
  ['', 0],
  ['-3', 10.8],
  ['1,2,5', 10.8],
  ['3 cm', 10.8],
])('%j is read as %d cm, whether its field is left or still being edited', (typed, centimetres) => {
  const typing = typeProfessionalValue(stored, KEY, typed);
  expect(typedProfessionalValues(typing)).toEqual({ ...stored.values, [KEY]: centimetres });
  const left = commitProfessionalValue(typing, KEY);
  expect([left.values[KEY], left.texts[KEY]]).toEqual([centimetres, String(centimetres)]);
});

test('a cut that another tab corrects meanwhile is corrected here, but not where something was typed', () => {
  const typed = typeProfessionalValue(stored, KEY, '11');
  const corrected = { ...stored.values, [KEY]: 12, 'n2.marco_vertical': 3.6 };
  expect(typedProfessionalValues(withStoredMeanwhile(typed, stored.values, corrected))).toEqual({
    ...corrected,
    [KEY]: 11,
  });
});
