/*
 * Lets the user switch the extra processes of the glass and, for insulated glass, set up both
 * panes. Which rows appear follows from the flags in the glass choices, so switching one process
 * can show or hide the others. Each change goes up as a function of the held choices, and where
 * one choice may affect others that function calls a helper from glass-choices. Nothing is stored
 * here.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { uiText } from '@/lib/localization/ui-text';
import {
  chooseInterior,
  switchInsulated,
  switchTempered,
  temperPanes,
  type GlassChoices,
} from '@/lib/quote-design/glass-choices';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';
import { GlassThicknesses } from './glass-thicknesses';
import { CompactGlassTones } from './glass-tones';
import { INSULATED_SUPPLY_OPTIONS, SupplyModeSelector, TEMPERED_SUPPLY_OPTIONS } from './supply-mode-selector';
import type { Change } from './use-fill-step';

interface GlassProcessesProps {
  glass: GlassChoices;
  /**
   * Takes a function from the held choices to the next ones. Handlers build on that argument and
   * not on the rendered glass, which may be older.
   */
  onChange: Change<GlassChoices>;
}

/** Frosted, tempered and insulated glass. The first two belong to the single layers while the glass is laminated. */
export function GlassProcesses({ glass, onChange }: GlassProcessesProps) {
  // Surcharges as set in the settings, shown as plain numbers: 150 reads "+$150/m²".
  const { precioEsmerilado, precioTemplado, precioInsulado } = useApp().settings;
  // Insulated glass hides the single tempering switch and its supply, because each pane has a
  // switch of its own; frosting stays. With laminated and insulated both on, only the insulated
  // row and its panes are left. Hiding a row doesn't reset its value.
  return (
    <SectionCard title={uiText('Procesos Adicionales')}>
      {glass.laminated ? null : (
        <SwitchRow
          label="Esmerilado"
          description={`+$${precioEsmerilado}/m²`}
          value={glass.frosted}
          onValueChange={(frosted) => onChange((held) => ({ ...held, frosted }))}
        />
      )}
      {glass.laminated || glass.insulated ? null : (
        <SwitchRow
          label="Templado"
          description={`+$${precioTemplado}/m²`}
          value={glass.tempered}
          onValueChange={(tempered) => onChange((held) => switchTempered(held, tempered))}
        />
      )}
      {glass.tempered && !glass.laminated && !glass.insulated ? (
        <SupplyModeSelector
          title="Suministro del templado"
          value={glass.temperedSupply}
          options={TEMPERED_SUPPLY_OPTIONS}
          onChange={(temperedSupply) => onChange((held) => ({ ...held, temperedSupply }))}
        />
      ) : null}
      <SwitchRow
        label="Insulado"
        description={`+$${precioInsulado}/m²`}
        value={glass.insulated}
        onValueChange={(insulated) => onChange((held) => switchInsulated(held, insulated))}
      />
      {glass.insulated ? <InsulatedPanes glass={glass} onChange={onChange} /> : null}
    </SectionCard>
  );
}

/**
 * The exterior pane is the main glass, so its tone and thickness are only displayed here and are
 * changed further up the page. The interior pane has a tone and thickness of its own.
 */
function InsulatedPanes({ glass, onChange }: GlassProcessesProps) {
  // Tone and thickness of the interior go through chooseInterior, and both tempering switches
  // through temperPanes. Each call names only the field that changed, such as exteriorTempered,
  // while the supply mode is written straight into the held choices.
  return (
    <View className="gap-4 rounded-xl border border-border p-3">
      <SupplyModeSelector
        title="Suministro del insulado"
        value={glass.insulatedSupply}
        options={INSULATED_SUPPLY_OPTIONS}
        onChange={(insulatedSupply) => onChange((held) => ({ ...held, insulatedSupply }))}
      />
      <View className="gap-1">
        <AppText look="label">Vidrio exterior</AppText>
        <AppText>{`${GLASS_TYPE_LABELS[glass.tone]} · ${glass.thickness} mm`}</AppText>
        <AppText look="caption" tone="muted">
          Usa la selección principal mostrada arriba.
        </AppText>
        <SwitchRow
          label="Templado en vidrio exterior"
          value={glass.exteriorTempered}
          onValueChange={(exteriorTempered) => onChange((held) => temperPanes(held, { exteriorTempered }))}
        />
      </View>
      <View role="group" aria-label="Vidrio interior" className="gap-3">
        <AppText look="label">Vidrio interior</AppText>
        <CompactGlassTones
          value={glass.interiorTone}
          onChange={(interiorTone) => onChange((held) => chooseInterior(held, { interiorTone }))}
        />
        <GlassThicknesses
          label="Espesor del vidrio interior"
          value={glass.interiorThickness}
          onChange={(interiorThickness) => onChange((held) => chooseInterior(held, { interiorThickness }))}
        />
        <SwitchRow
          label="Templado en vidrio interior"
          value={glass.interiorTempered}
          onValueChange={(interiorTempered) => onChange((held) => temperPanes(held, { interiorTempered }))}
        />
      </View>
    </View>
  );
}
