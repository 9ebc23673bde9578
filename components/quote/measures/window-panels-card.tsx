/*
 * A controlled card that switches fixed panes on, picks where they sit and takes their heights. It
 * keeps no panels of its own: a control sends just the field that it changes through onChange, and
 * the panels passed back decide what is drawn next. From them come the labels, the error and the
 * division of the opening, which is shown only while there is no error.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Chips } from '@/components/ui/choices';
import { MeasurementField } from '@/components/ui/field';
import { Notice } from '@/components/ui/notice';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { formatMeasurement } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import { leavesNoWindow, type WindowPanelKind, type WindowPanels } from '@/lib/quote/window-panels';
import { panelsFillWindow, windowPanelLabels } from './panel-texts';

interface WindowPanelsCardProps {
  panels: WindowPanels;
  /** Of the whole opening. */
  width: number;
  height: number;
  /**
   * Carries just the changed field, so the receiver has to merge it. Putting it in place of the
   * panels would lose the switch, the kind or the heights.
   */
  onChange: (changes: Partial<WindowPanels>) => void;
  onEditingChange: (editing: boolean) => void;
}

/** Fixed panes above or below the window, in the same opening. */
export function WindowPanelsCard({ panels, width, height, onChange, onEditingChange }: WindowPanelsCardProps) {
  const kinds: { value: WindowPanelKind; label: string }[] = [
    { value: 'travesano_superior', label: uiText('Fijo Superior') },
    { value: 'fijo_inferior', label: uiText('Fijo Inferior') },
    { value: 'fijo_ambos', label: 'Ambos' },
  ];
  const both = panels.kind === 'fijo_ambos';
  const labels = windowPanelLabels(panels.kind);
  // Stands at the first height field, also where the lower pane is the one that takes too much,
  // and replaces the sizes below.
  const error = leavesNoWindow(panels, height) ? panelsFillWindow() : undefined;
  return (
    <SectionCard>
      <SwitchRow
        label={uiText('¿Agregar fijo?')}
        description={uiText('Panel fijo superior, inferior o ambos')}
        value={panels.on}
        onValueChange={(on) => onChange({ on })}
      />
      {panels.on ? (
        <>
          <Chips
            label={uiText('¿Agregar fijo?')}
            options={kinds}
            value={panels.kind}
            onChange={(kind) => onChange({ kind })}
          />
          <View className="flex-row gap-3">
            <MeasurementField
              label={labels.height}
              valueCm={panels.height}
              onValueCmChange={(value) => onChange({ height: value })}
              onEditingChange={onEditingChange}
              error={error}
              className="flex-1"
            />
            {both ? (
              <MeasurementField
                label={labels.lowerHeight}
                valueCm={panels.lowerHeight}
                onValueCmChange={(value) => onChange({ lowerHeight: value })}
                onEditingChange={onEditingChange}
                className="flex-1"
              />
            ) : null}
          </View>
          {error ? null : <PanelSizes panels={panels} width={width} height={height} />}
        </>
      ) : null}
    </SectionCard>
  );
}

/** What the opening is divided into, for a look at the drawing of the site. */
function PanelSizes({ panels, width, height }: Pick<WindowPanelsCardProps, 'panels' | 'width' | 'height'>) {
  const { language, measurementPreferences } = useLocalization();
  // Until there is a pane height and an opening to take it from, the subtraction below would give
  // no real window.
  if (!panels.height || height <= 0) return null;
  // The kind decides, not the field: a lower height typed for both panes can still be held after a
  // change to a single one, and must not be taken off then.
  const lower = panels.kind === 'fijo_ambos' ? (panels.lowerHeight ?? 0) : 0;
  const size = (partHeight: number) =>
    [width, partHeight].map((length) => formatMeasurement(length, measurementPreferences, language)).join(' × ');
  // With an opening of 120 × 150, a first pane of 40 and a lower one of 30, the window gets 150 -
  // 40 - 30 = 80 in height. Each part keeps the full width of 120.
  const lines = [`Ventana: ${size(height - panels.height - lower)}`, `Fijo: ${size(panels.height)}`];
  if (lower > 0) lines.push(`Fijo inferior: ${size(lower)}`);
  return <Notice text={lines.join('\n')} />;
}
