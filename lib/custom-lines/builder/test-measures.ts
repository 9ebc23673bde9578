import type { CustomLineDefinitionV2, CustomTestMeasures } from '../types';
import { DEFAULT_CUSTOM_TEST_MEASURES } from './draft';
import type { Edit } from './edits';
import { setCustomBuilderTestMeasures } from './steps';

/** One side of the test opening; the field reports it again when it is left. */
export const enterTestMeasure =
  (side: keyof CustomTestMeasures, centimetres: number): Edit<CustomLineDefinitionV2> =>
  (line) => {
    const measures = line.builder?.testMeasures ?? DEFAULT_CUSTOM_TEST_MEASURES;
    return measures[side] === centimetres
      ? line
      : setCustomBuilderTestMeasures(line, { ...measures, [side]: centimetres });
  };
