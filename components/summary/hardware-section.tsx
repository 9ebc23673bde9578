/*
 * Lists the hardware of the current piece with a total and, where saving is possible, opens an
 * editor for it. The rows show amounts of one unit while the total comes in ready for all units,
 * so with several units the rows do not add up to it. Two triggers, one in the card's header and
 * one below the total, set the same `editing` flag, which shows a single editor. Without `onSave`
 * the card only displays: hint, triggers and editor are all left out together.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { CostLine } from '@/components/ui/cost-line';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { calcCostoHerrajes, isHardwareIncluded } from '@/lib/engine/hardware-cost';
import type { HardwareLine } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { EditorLauncher } from './editor-launcher';
import { HardwareEditor } from './hardware-editor';

interface HardwareSectionProps {
  /** Of one unit. */
  hardware: HardwareLine[];
  /** For all units. */
  totalCost: number;
  /** Absent for pieces whose line brings its own hardware. */
  onSave?: (lines: HardwareLine[]) => Promise<unknown>;
}

/** What holds and moves the current piece. */
export const HardwareSection = memo(function HardwareSection({ hardware, totalCost, onSave }: HardwareSectionProps) {
  // memo compares the props by identity, so rendering is skipped only while the parent passes the
  // same `hardware` array and the same `onSave` function.
  const { t } = useLocalization();
  const { money } = useFormats();
  // The editor stays mounted while it is hidden and gets this flag as `visible`, so closing it
  // does not remove it from the tree.
  const [editing, setEditing] = useState(false);
  return (
    <SectionCard
      title={t('quote.hardware')}
      aside={
        onSave && (
          <Button
            kind="secondary"
            icon="edit"
            label={t('common.edit')}
            spokenLabel={uiText('Editar herrajes')}
            onPress={() => setEditing(true)}
            testID="open-hardware-editor"
          />
        )
      }
    >
      {onSave ? (
        <AppText look="caption" tone="muted">
          {uiText(
            'La configuración guardada se aplicará a futuras piezas equivalentes de esta línea, serie y producto.',
          )}
        </AppText>
      ) : null}
      <View>
        {hardware.map((line, index) => (
          <HardwareRow key={index} line={line} tinted={index % 2 === 1} />
        ))}
      </View>
      <CostLine strong label={uiText('Total Herrajes:')} amount={money(totalCost)} />
      {onSave ? (
        <>
          <EditorLauncher
            label={uiText('Editar activación, cantidades y costos de herrajes')}
            text={uiText('Editar cantidades y costos')}
            detail={uiText('También puedes activar o desactivar cada herraje.')}
            onPress={() => setEditing(true)}
            testID="open-hardware-editor-bottom"
          />
          <HardwareEditor hardware={hardware} visible={editing} onClose={() => setEditing(false)} onSave={onSave} />
        </>
      ) : null}
    </SectionCard>
  );
});

/**
 * A line that is switched off keeps its row, faded and with "Desactivado" in place of quantity and
 * price, so the user can still see that it exists.
 */
function HardwareRow({ line, tinted }: { line: HardwareLine; tinted: boolean }) {
  const { money } = useFormats();
  const { primary, muted } = useColors();
  // One engine check drives the dot, the opacity, the caption and the tone, so these cannot
  // disagree with one another.
  const included = isHardwareIncluded(line);
  // The amount is taken from the engine's cost function, called with a list of just this line, and
  // not from a multiplication here. The rules for what a line costs therefore stay in one place.
  return (
    <View
      className={`flex-row items-center gap-3 rounded-lg px-2 py-2 ${tinted ? 'bg-background' : ''} ${included ? '' : 'opacity-[0.55]'}`}
    >
      <View className="h-2.5 w-2.5 rounded-full" style={{ backgroundColor: included ? primary : muted }} />
      <View className="flex-1">
        <AppText>{line.nombre}</AppText>
        <AppText look="caption" tone="muted">
          {included ? `${line.cantidad} × ${money(line.precio)}` : uiText('Desactivado')}
        </AppText>
      </View>
      <AppText look="label" tone={included ? 'primary' : 'muted'}>
        {money(calcCostoHerrajes([line]))}
      </AppText>
    </View>
  );
}
