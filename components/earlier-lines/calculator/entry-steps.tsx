/*
 * Holds the entry pages of the calculator: leaves, measures, glass and grid. Each page shows part
 * of one shared entry and reports edits as partial changes, so the pages keep no state and can be
 * left and reopened without losing input. Measures and counts travel as typed text; nothing is
 * parsed or checked here.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Chips } from '@/components/ui/choices';
import { Field, TextField } from '@/components/ui/field';
import { HeadedGroup } from '@/components/ui/headed-group';
import { PressArea } from '@/components/ui/press-area';
import { checkedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import type { CalculatorEntry } from '@/lib/custom-lines/v1/calculator';
import { activeModulations } from '@/lib/custom-lines/v1/edits';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { GLASS_THICKNESSES, GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';

/**
 * Shared by all four steps, so a caller can pass the same props to each; the steps for measures
 * and glass simply leave line unread.
 */
export interface EntryStepProps {
  line: CustomLineV1;
  entry: CalculatorEntry;
  /**
   * Carries only the edited keys. The holder must merge them, or the answers of the other steps
   * would be lost.
   */
  onChange: (changes: Partial<CalculatorEntry>) => void;
}

/**
 * The two values belong together: a larger font needs a larger line height, or the digits may be
 * cut off.
 */
const LARGE_FIGURE = { fontSize: 36, lineHeight: 44 };

/**
 * Offers one tile for each active modulation of the line. The leaf count is the React key as well
 * as the stored value, so the active modulations need different counts. Tiles are at least 45%
 * wide, so two fit in a row at most; with three, the last one fills a row alone.
 */
export function ModulationStep({ line, entry, onChange }: EntryStepProps) {
  const { primary, border } = useColors();
  const question = uiText('¿Cuántas hojas tiene la pieza?');
  return (
    <HeadedGroup title={uiText('Selecciona Modulación')} description={question}>
      <View role="radiogroup" aria-label={question} className="flex-row flex-wrap gap-3">
        {activeModulations(line).map(({ hojas }) => {
          // Derived from the entry and not held here: if entry.leaves matches no active
          // modulation, no tile is marked.
          const isChosen = hojas === entry.leaves;
          return (
            <PressArea
              key={hojas}
              {...checkedState(isChosen)}
              onPress={() => onChange({ leaves: hojas })}
              className="min-w-[45%] flex-1 items-center rounded-2xl border bg-surface p-4"
              style={isChosen ? { borderColor: primary, backgroundColor: `${primary}14` } : { borderColor: border }}
            >
              <AppText className="font-extrabold" style={LARGE_FIGURE} tone={isChosen ? 'primary' : 'foreground'}>
                {hojas}
              </AppText>
              <AppText tone="muted">{uiText('hojas')}</AppText>
            </PressArea>
          );
        })}
      </View>
    </HeadedGroup>
  );
}

/**
 * Base and height stay text, so a half-typed number such as 120. survives until the next digit.
 * They get a decimal keypad, while the quantity, a count of pieces, gets one for whole numbers.
 */
export function MeasuresStep({ entry, onChange }: EntryStepProps) {
  return (
    <HeadedGroup title={uiText('Medidas')} description={uiText('Ingresa la base y altura del vano en centímetros.')}>
      <View className="flex-row gap-3">
        <TextField
          label={uiText('Base (B) cm')}
          placeholder="120"
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={entry.base}
          onChangeText={(base) => onChange({ base })}
          className="flex-1"
        />
        <TextField
          label={uiText('Altura (A) cm')}
          placeholder="150"
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={entry.height}
          onChangeText={(height) => onChange({ height })}
          className="flex-1"
        />
      </View>
      <CountField
        label={uiText('Cantidad')}
        placeholder="1"
        value={entry.quantity}
        onChange={(quantity) => onChange({ quantity })}
      />
    </HeadedGroup>
  );
}

/**
 * Both choices come from the lists in the glass settings, so a new tone or thickness there appears
 * here as well. Only the label of a thickness carries the unit: 6 reads as 6mm, but 6 is what goes
 * into the entry.
 */
export function GlassStep({ entry, onChange }: EntryStepProps) {
  const { primary } = useColors();
  return (
    <HeadedGroup title={uiText('Tipo de Vidrio')}>
      <Field label={uiText('Tono')}>
        <Chips
          label={uiText('Tono')}
          options={GLASS_TYPES.map((tone) => ({ value: tone, label: GLASS_TYPE_LABELS[tone] }))}
          value={entry.glassTone}
          onChange={(glassTone) => onChange({ glassTone })}
          ink={primary}
        />
      </Field>
      <Field label={uiText('Espesor (mm)')} className="mt-3">
        <Chips
          label={uiText('Espesor (mm)')}
          options={GLASS_THICKNESSES.map((thickness) => ({ value: thickness, label: `${thickness}mm` }))}
          value={entry.glassThickness}
          onChange={(glassThickness) => onChange({ glassThickness })}
          ink={primary}
        />
      </Field>
    </HeadedGroup>
  );
}

/**
 * Stands for null among the chips. It must differ from every profile id, or choosing that profile
 * would clear the choice.
 */
const NO_GRID = '';

/**
 * Converts between null in the entry and NO_GRID in the chips, in both directions. Choosing no
 * grid changes gridProfileId alone: the bar fields disappear, but their texts stay in the entry
 * and show again with the next profile. Whoever calculates must therefore look at gridProfileId
 * before the bars.
 */
export function GridStep({ line, entry, onChange }: EntryStepProps) {
  const { primary } = useColors();
  const title = uiText('Cuadrícula (Opcional)');
  // The id is what gets stored, so a profile without a name can still be chosen, under a
  // substitute label.
  const profiles = line.perfilesCuadricula.map(({ id, nombre }) => ({
    value: id,
    label: nombre || uiText('Sin nombre'),
  }));
  return (
    <HeadedGroup
      title={title}
      description={uiText(
        'Selecciona un perfil de cuadrícula e indica cuántas barras horizontales y verticales. Si no necesitas cuadrícula, presiona «Calcular» directamente.',
      )}
    >
      <Chips
        label={title}
        options={[{ value: NO_GRID, label: uiText('Sin cuadrícula') }, ...profiles]}
        value={entry.gridProfileId ?? NO_GRID}
        onChange={(id) => onChange({ gridProfileId: id === NO_GRID ? null : id })}
        ink={primary}
      />
      {entry.gridProfileId === null ? null : (
        <View className="flex-row gap-3 rounded-2xl border border-border bg-surface p-3">
          <CountField
            label={uiText('Barras Horizontales')}
            placeholder="0"
            value={entry.horizontalBars}
            onChange={(horizontalBars) => onChange({ horizontalBars })}
          />
          <CountField
            label={uiText('Barras Verticales')}
            placeholder="0"
            value={entry.verticalBars}
            onChange={(verticalBars) => onChange({ verticalBars })}
          />
        </View>
      )}
    </HeadedGroup>
  );
}

interface CountFieldProps {
  label: string;
  placeholder: string;
  value: string;
  onChange: (typed: string) => void;
}

/**
 * The keypad only suggests whole numbers; pasted text or a hardware keyboard can bring in
 * anything, and it is handed on as it is.
 */
function CountField({ label, placeholder, value, onChange }: CountFieldProps) {
  return (
    <TextField
      label={label}
      placeholder={placeholder}
      keyboardType="number-pad"
      returnKeyType="done"
      value={value}
      onChangeText={onChange}
      className="flex-1"
    />
  );
}
