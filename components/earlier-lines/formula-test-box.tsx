/*
 * Draws two decimal inputs, base and height, for a sample opening. Their texts and setters come
 * from the formulaTest object of the editor hook, so the box holds no state of its own. The same
 * object carries the opening read from both texts, which the frame and leaf tabs pass to their
 * profile sections.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { TextField } from '@/components/ui/field';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { FormulaTest } from './use-custom-line-editor';

/** The opening, in centimetres, for which the cards show what their formulas give. */
export function FormulaTestBox({ formulaTest }: { formulaTest: FormulaTest }) {
  const { primary } = useColors();
  // The 12 after the colour is a hex alpha, 18 of 255 or about 7 %, so primary has to be written
  // as #rrggbb.
  return (
    <View className="gap-3 rounded-2xl p-4" style={{ backgroundColor: `${primary}12` }}>
      <AppText look="heading" role="heading">
        {uiText('Probar Fórmulas')}
      </AppText>
      <View className="flex-row gap-3">
        <TextField
          label={uiText('Base (B):')}
          value={formulaTest.formulaTestBase}
          onChangeText={formulaTest.setFormulaTestBase}
          keyboardType="decimal-pad"
          returnKeyType="done"
          className="flex-1"
        />
        <TextField
          label={uiText('Altura (A):')}
          value={formulaTest.formulaTestHeight}
          onChangeText={formulaTest.setFormulaTestHeight}
          keyboardType="decimal-pad"
          returnKeyType="done"
          className="flex-1"
        />
      </View>
    </View>
  );
}
