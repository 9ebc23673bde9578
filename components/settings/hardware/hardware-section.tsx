/*
 * Shows the hardware table of one catalog: column titles, a row for each item, and a button that
 * adds an item by hand. The rows come from the settings draft, and both the rows and the button
 * change them through the same edit function. The titles take their widths from the same constants
 * as the cells, which keeps them aligned.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';
import { addManualHardware } from '@/lib/settings/hardware-rows';
import type { DraftHardware } from '@/lib/settings/settings-draft';
import { useDraftHardware } from '../settings-draft';
import { HARDWARE_COLUMNS } from './columns';
import { HardwareRow } from './hardware-row';

/** The hardware of one line: what a piece of it takes, and at what price. */
export function HardwareSection({ catalog }: { catalog: DraftHardware }) {
  // Rows are keyed by position as well as edited by it: after row 1 of three is deleted, the
  // former row 2 is drawn by the component that stood at 1.
  const [rows, edit] = useDraftHardware(catalog);
  return (
    <>
      <View className="gap-2">
        <View className={HARDWARE_COLUMNS.row}>
          <ColumnTitle className={HARDWARE_COLUMNS.name} title={uiText('Herraje')} />
          <ColumnTitle className={HARDWARE_COLUMNS.quantity} title={uiText('Cant.')} />
          <ColumnTitle className={HARDWARE_COLUMNS.price} title={uiText('Precio $')} />
        </View>
        {rows.map((row, index) => (
          <HardwareRow key={index} row={row} index={index} edit={edit} />
        ))}
      </View>
      <Button
        kind="secondary"
        icon="add-circle-outline"
        label={uiText('Agregar herraje')}
        onPress={() => edit((latest) => addManualHardware(latest, Date.now()))}
      />
      <AppText look="caption" tone="muted">
        {uiText(
          'Los herrajes estándar conservan su regla técnica aunque cambies el nombre. Para no usarlos en una pieza, desactívalos desde el Resumen.',
        )}
      </AppText>
    </>
  );
}

/**
 * The width comes from the caller, as the class of its column.
 */
const ColumnTitle = ({ className, title }: { className: string; title: string }) => (
  <AppText look="caption" tone="muted" className={`font-semibold ${className}`}>
    {title}
  </AppText>
);
