/*
 * Shows the steppers that add or remove grid bars, first those of the whole leaf and then a card
 * with one row for each section that can be divided. The model decides which controls exist and
 * what they count; this code lays them out and sends each press up as a region, a direction and a
 * step of 1 or -1. The card is left out when there are no section controls.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { Stepper } from '@/components/ui/stepper';
import type { GridEditorControl, GridEditorControlModel } from '@/lib/engine/grid/grid-types';
import type { GridBarType } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { BarCounter } from '../bar-counter';

type BarStep = (regionId: string, type: GridBarType, step: 1 | -1) => void;

interface RegionCountersProps {
  model: GridEditorControlModel;
  selectedId: string;
  /**
   * Should keep its identity between renders. A new function each time would defeat the memo here
   * and in every section row.
   */
  onStep: BarStep;
}

/** How many bars the leaf has, and below that how many each of its parts has. */
export const RegionCounters = memo(function RegionCounters({ model, selectedId, onStep }: RegionCountersProps) {
  // Main controls are keyed by direction, so there can be at most one of each. Section controls
  // are keyed by region, so a region can have just one row. The role alters the title: a vertical
  // control reads "Verticales" while initial, and "Verticales principales" otherwise.
  const { primaryControls, sectionControls } = model;
  return (
    <>
      <View className="flex-row flex-wrap gap-3">
        {primaryControls.map(({ region, type, count, role }) => (
          <BarCounter
            key={type}
            title={role === 'initial' ? DIRECTIONS[type] : `${DIRECTIONS[type]} principales`}
            count={count}
            canDecrease={count > 0}
            onStep={(step) => onStep(region.id, type, step)}
          />
        ))}
      </View>
      {sectionControls.length > 0 ? (
        <SectionCard
          title={uiText('Perfiles por sección')}
          description={uiText('Cada contador modifica únicamente la zona indicada.')}
        >
          {sectionControls.map(({ region, type, count, label }) => (
            <SectionCounter
              key={region.id}
              regionId={region.id}
              type={type}
              count={count}
              label={label}
              selected={region.id === selectedId}
              onStep={onStep}
            />
          ))}
        </SectionCard>
      ) : null}
    </>
  );
});

/**
 * Declared below the component that reads it, which works because the lookup happens at render
 * time, after the module has loaded.
 */
const DIRECTIONS: Record<GridBarType, string> = { H: 'Horizontales', V: 'Verticales' };

interface SectionCounterProps extends Pick<GridEditorControl, 'type' | 'count' | 'label'> {
  /**
   * Passed as an id next to the unwrapped onStep, so that a row's props stay equal until its own
   * data changes. A step in one section then leaves the other rows undrawn.
   */
  regionId: string;
  selected: boolean;
  onStep: BarStep;
}

const SectionCounter = memo(function SectionCounter({
  regionId,
  type,
  count,
  label,
  selected,
  onStep,
}: SectionCounterProps) {
  // The label alone does not say which bars are counted, so the direction is joined to it in the
  // names that are read aloud.
  const direction = DIRECTIONS[type];
  return (
    <View
      role="group"
      aria-label={`${label}: ${direction}`}
      className={`flex-row items-center gap-2 rounded-xl border py-1 pl-3 ${selected ? 'border-primary' : 'border-border'}`}
    >
      <View className="flex-1">
        <AppText look="label" numberOfLines={2}>
          {label}
        </AppText>
        <AppText look="caption" tone="muted">
          {direction}
        </AppText>
      </View>
      <Stepper
        value={count}
        spokenValue={`${count} ${direction}`}
        counts={`${label}: ${direction}`}
        canDecrease={count > 0}
        onStep={(step) => onStep(regionId, type, step)}
      />
    </View>
  );
});
