/*
 * Draws the form of the glass optimiser and holds no state of its own. Rows show texts from the
 * optimizer object, and an edit travels back as a partial row, to which the parent adds the row's
 * id. Sheets and panes share the pair of measure fields, and each row shows the area that its
 * texts amount to. The last button starts the run on what has been typed.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { MeasurementField, TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { useLeastWidth } from '@/components/ui/use-least-width';
import { MEASUREMENT_UNIT_LABELS } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import { readNumber } from '@/lib/records/read-number';
import { areaOf, type TypedPane, type TypedSheet } from '@/lib/tools/glass-run';
import { countedCopies, lengthText } from '@/lib/tools/rows';
import type { GlassOptimizer } from './use-glass-optimizer';

/** Sheets, price and panes. */
export function GlassInputs({ optimizer }: { optimizer: GlassOptimizer }) {
  const { measurementPreferences } = useLocalization();
  const { currencyCode } = useApp().settings.regionalConfig;
  // Both lists offer removal only while they hold more than one row, so these buttons can't empty
  // them. The optimizer's own remove functions don't check this.
  const { sheets, panes } = optimizer;
  // Said once in the description of each section, because the measure fields below leave their
  // unit out.
  const unit = MEASUREMENT_UNIT_LABELS[measurementPreferences.unit];
  return (
    <View className="gap-4">
      <SectionCard
        title={uiText('Hojas Disponibles')}
        description={`${uiText('Medidas de las hojas de vidrio en ')}${unit}${uiText(' (base × altura)')}`}
      >
        {sheets.map((sheet, index) => (
          <SheetFields
            key={sheet.id}
            sheet={sheet}
            number={index + 1}
            onChange={(edit) => optimizer.changeSheet(sheet.id, edit)}
            onRemove={sheets.length > 1 ? () => optimizer.removeSheet(sheet.id) : undefined}
          />
        ))}
        <Button kind="secondary" icon="add" label={uiText('Agregar otra hoja')} onPress={optimizer.addSheet} />
      </SectionCard>
      <SectionCard title={uiText('Costo del Vidrio')}>
        <AmountField
          label={`${currencyCode}/m²:`}
          placeholder="250"
          value={optimizer.price}
          onChangeText={optimizer.changePrice}
        />
      </SectionCard>
      <SectionCard
        title={uiText('Piezas a Cortar')}
        description={`${uiText('Ingresa tipo/espesor, base × altura en ')}${unit}${uiText(' y cantidad. Materiales distintos nunca comparten hoja.')}`}
      >
        {panes.map((pane, index) => (
          <PaneFields
            key={pane.id}
            pane={pane}
            number={index + 1}
            onChange={(edit) => optimizer.changePane(pane.id, edit)}
            onRemove={panes.length > 1 ? () => optimizer.removePane(pane.id) : undefined}
          />
        ))}
        <Button kind="secondary" icon="add" label={uiText('Agregar otra pieza')} onPress={optimizer.addPane} />
      </SectionCard>
      <Button icon="auto-fix-high" label={uiText('Optimizar')} onPress={optimizer.optimize} />
    </View>
  );
}

/**
 * What a sheet row and a pane row have in common. `number` is the place in the list, from 1, and
 * is only shown: after a removal the later rows move up, while their ids, which serve as keys,
 * stay the same.
 */
interface RowProps<Row> {
  number: number;
  /**
   * Gets only the fields that changed. The row doesn't know whom it tells: the parent's callback
   * holds the id.
   */
  onChange: (edit: Partial<Row>) => void;
  /** Absent for the last row. */
  onRemove?: () => void;
}

/**
 * The size fields take the typed texts, while the caption below shows the numbers read from them,
 * so a mistyped measure can be noticed before the run.
 */
function SheetFields({ sheet, number, onChange, onRemove }: RowProps<TypedSheet> & { sheet: TypedSheet }) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  // Centimetres, hence the division by 10,000 for square metres: 260 × 180 = 46,800 cm², shown as
  // 4.68 m².
  const [base, height] = [readNumber(sheet.base), readNumber(sheet.altura)];
  return (
    <View className="gap-2 border-b border-border pb-3">
      <View className="flex-row flex-wrap items-end gap-2">
        <SizeFields row={sheet} onChange={onChange} />
        {onRemove ? (
          <IconButton icon="close" tone="error" label={`${t('common.delete')}: ${number}`} onPress={onRemove} />
        ) : null}
      </View>
      <AppText look="caption" tone="muted">
        {`${t('optimizer.sheet')} ${number}: ${measure(base)} × ${measure(height)} (${((base * height) / 10_000).toFixed(2)} m²)`}
      </AppText>
    </View>
  );
}

/**
 * The glass type is free text and decides which panes may share a sheet, so the field stands in
 * each pane and not once for the list.
 */
function PaneFields({ pane, number, onChange, onRemove }: RowProps<TypedPane> & { pane: TypedPane }) {
  const { t } = useLocalization();
  // In square metres, for one copy. The caption waits until it is above zero, so a new pane with
  // empty measures shows no line of zeros.
  const area = areaOf(pane);
  // The caption multiplies by this count and not by the raw text, so both sides of its sum agree:
  // 0.5 m² with 3 copies reads "0.5000 m² × 3 = 1.5000 m²".
  const copies = countedCopies(pane.cantidad);
  return (
    <View className="gap-2 border-b border-border pb-3">
      <View className="min-h-12 flex-row items-center justify-between">
        <AppText look="label">{`Pieza ${number}`}</AppText>
        {onRemove ? (
          <IconButton
            icon="delete-outline"
            tone="error"
            label={`${t('common.delete')}: Pieza ${number}`}
            onPress={onRemove}
          />
        ) : null}
      </View>
      <TextField
        label={uiText('Tipo y espesor del vidrio:')}
        placeholder="Ej. Claro 6 mm"
        returnKeyType="done"
        value={pane.materialKey}
        onChangeText={(materialKey) => onChange({ materialKey })}
      />
      <View className="flex-row flex-wrap items-end gap-2">
        <SizeFields row={pane} onChange={onChange} />
        <TextField
          label="Cant:"
          className="w-16"
          placeholder="1"
          keyboardType="number-pad"
          returnKeyType="done"
          value={pane.cantidad}
          onChangeText={(cantidad) => onChange({ cantidad })}
        />
      </View>
      {area > 0 ? (
        <AppText look="caption" tone="muted">
          {`${uiText('Área: ')}${area.toFixed(4)} m² × ${copies} = ${(area * copies).toFixed(4)} m²`}
        </AppText>
      ) : null}
    </View>
  );
}

interface SizeFieldsProps {
  /**
   * Panes fit in here as well, since they have the same base and height texts. The fields touch
   * nothing else of the row.
   */
  row: TypedSheet;
  /**
   * Called with one side at a time, so the edit must be merged into the row: put in its place, it
   * would lose the other side.
   */
  onChange: (edit: Partial<TypedSheet>) => void;
}

/** Points that show a measure whole: 187.5 cm, 1875 mm, 73 13/16 in. Where they are missing, the row wraps. */
const LEAST_WIDTH = { cm: 72, mm: 72, in: 88 };

/** Without the unit, which the section says: in a narrow window it would leave room for two digits of a height. */
function SizeFields({ row, onChange }: SizeFieldsProps) {
  // The unit picks the width, as inches with a fraction need more room than centimetres or
  // millimetres. Another unit would need its own entry in the table.
  const leastWidth = useLeastWidth(LEAST_WIDTH[useLocalization().measurementPreferences.unit]);
  return (
    <>
      <View className="flex-1" style={leastWidth}>
        <MeasurementField
          label="Base:"
          showUnit={false}
          valueCm={row.base}
          onValueCmChange={(length) => onChange({ base: lengthText(length) })}
        />
      </View>
      <AppText className="pb-3" tone="muted">
        ×
      </AppText>
      <View className="flex-1" style={leastWidth}>
        <MeasurementField
          label="Altura:"
          showUnit={false}
          valueCm={row.altura}
          onValueCmChange={(length) => onChange({ altura: lengthText(length) })}
        />
      </View>
    </>
  );
}
