/*
 * Edits the quantity, price and inclusion of the hardware lines in a sheet. Lines are turned into
 * drafts with text prices on the way in and back into numeric lines on saving. DraftRow also
 * converts its draft on each render, to learn whether the line is included and to show its cost
 * while the user types.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { CostLine } from '@/components/ui/cost-line';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { DecimalField } from '@/components/ui/field';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import { calcCostoHerrajes, isHardwareIncluded } from '@/lib/engine/hardware-cost';
import type { HardwareLine } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { readNumber } from '@/lib/records/read-number';

interface HardwareEditorProps {
  hardware: HardwareLine[];
  visible: boolean;
  onClose: () => void;
  /**
   * Gets all lines in their original order, with the switched-off ones among them.
   */
  onSave: (lines: HardwareLine[]) => Promise<unknown>;
}

/** Quantities and prices of one unit. Lines can't be added or removed, only switched off. */
export function HardwareEditor({ hardware, visible, onClose, onSave }: HardwareEditorProps) {
  // Since the list keeps its length and order, the index is a stable key and is enough to find the
  // line to change.
  return (
    <EditorSheet
      title={uiText('Configurar herrajes')}
      subtitle={uiText('Se guardará para futuras piezas equivalentes. El catálogo completo permanece disponible.')}
      closeLabel={uiText('Cerrar editor de herrajes')}
      saveLabel={uiText('Guardar configuración')}
      saveTestID="save-hardware-preferences"
      visible={visible}
      onClose={onClose}
      value={hardware.map(toDraft)}
      onSave={async (draft) => {
        // The drafts must become lines first, because onSave expects numeric prices. Awaiting it
        // passes a failed save on to the sheet.
        await onSave(draft.map(toLine));
      }}
    >
      {(draft, setDraft) =>
        draft.map((line, index) => (
          <DraftRow
            key={index}
            line={line}
            position={index}
            onChange={(changes) =>
              setDraft((held) => held.map((other, place) => (place === index ? { ...other, ...changes } : other)))
            }
          />
        ))
      }
    </EditorSheet>
  );
}

/** The price as it is being typed. */
type HardwareDraft = Omit<HardwareLine, 'precio'> & { precio: string };

/**
 * A price of 12.5 becomes "12.5". Keeping text in the draft lets a half-typed "12." stay in the
 * field, where a number would lose the point.
 */
const toDraft = (line: HardwareLine): HardwareDraft => ({ ...line, precio: String(line.precio) });

/**
 * Spreads the whole draft and replaces only the price, so the line's other fields come through
 * unchanged.
 */
const toLine = (draft: HardwareDraft): HardwareLine => ({ ...draft, precio: readNumber(draft.precio) });

interface DraftRowProps {
  line: HardwareDraft;
  position: number;
  onChange: (changes: Partial<HardwareDraft>) => void;
}

function DraftRow({ line, position, onChange }: DraftRowProps) {
  const { t } = useLocalization();
  const { money } = useFormats();
  // Inclusion is worked out by the engine's own rule, not read from incluido, so the switch agrees
  // with that rule even for lines where the flag isn't set.
  const included = isHardwareIncluded(toLine(line));
  // Adds the hardware's name to the spoken label, so that quantity and price fields of different
  // lines can be told apart.
  const named = (field: string) => `${field} · ${line.nombre}`;
  // A line that isn't included is dimmed and its fields are locked, but its values stay in the
  // draft. A cleared quantity is stored as 0, because the field reports null when empty. The cost
  // goes through calcCostoHerrajes with a list of one line, so it follows the same calculation as
  // the engine.
  return (
    <View className={`gap-2 rounded-2xl border border-border bg-surface p-3 ${included ? '' : 'opacity-[0.62]'}`}>
      <SwitchRow label={line.nombre} value={included} onValueChange={(incluido) => onChange({ incluido })} />
      <View className="flex-row gap-3">
        <DecimalField
          integer
          label={t('document.quantity')}
          aria-label={named(t('document.quantity'))}
          className="flex-1"
          editable={included}
          value={line.cantidad}
          onValueChange={(cantidad) => onChange({ cantidad: cantidad ?? 0 })}
          testID={`hardware-quantity-${position}`}
        />
        <AmountField
          label={t('document.unitPrice')}
          aria-label={named(t('document.unitPrice'))}
          className="flex-[1.4]"
          editable={included}
          value={line.precio}
          onChangeText={(precio) => onChange({ precio })}
          testID={`hardware-price-${position}`}
        />
      </View>
      <CostLine tone="primary" label={uiText('Importe')} amount={money(calcCostoHerrajes([toLine(line)]))} />
    </View>
  );
}
