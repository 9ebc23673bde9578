import { useState } from 'react';
import { ScrollView } from 'react-native';
import { CustomFormulaBuilder } from '@/components/line-builder/formulas/formula-builder';
import { ScreenContainer } from '@/components/ui/screen-container';
import { plainFormula } from '@/lib/custom-lines/formulas';

const OPENING = { base: 120, height: 150 };
const PARAMETERS = { holgura: 2, ' ': 1 };

/** The formula editor with a free variable and named numbers, of which the line builder has none. */
export default function FormulaStage() {
  const [formula, setFormula] = useState(() => plainFormula('B'));
  return (
    <ScreenContainer>
      <ScrollView contentContainerClassName="p-4">
        <CustomFormulaBuilder formula={formula} measures={OPENING} parameters={PARAMETERS} onChange={setFormula} />
      </ScrollView>
    </ScreenContainer>
  );
}
