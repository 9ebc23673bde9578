/*
 * Draws the settings of one variant: a heading, then its leaf profiles, grid, additional profiles,
 * hardware and panels. The single list profileUsages is divided between two profile sections by
 * assemblyRole, and each gets the matching group of profiles to choose from. The sections share
 * one onChange and receive the variant's id to address their edits, so nothing is stored here.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';
import type { ProfilesByGroup } from '@/lib/custom-lines/builder/profile-groups';
import type { CustomLineDefinitionV2, CustomVariant } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';
import type { TestOpening } from '../formulas/formula-result';
import { GridSection } from './grid-section';
import { HardwareSection } from './hardware-section';
import { PanelSection } from './panel-section';
import { ProfileSection } from './profile-section';
import { variantLabel } from './variant-label';

interface VariantConfigurationProps {
  variant: CustomVariant;
  line: CustomLineDefinitionV2;
  profiles: ProfilesByGroup;
  measures: TestOpening;
  onChange: ChangeLine;
}

/**
 * One shared array for the lists that a variant lacks. A new [] at each render would be a changed
 * prop, and the memoized PanelSection would render again for nothing. Since it is shared, it must
 * not be mutated.
 */
const NONE: never[] = [];

/** What one configuration has beside the common frame. */
export function VariantConfiguration({ variant, line, profiles, measures, onChange }: VariantConfigurationProps) {
  const { primary } = useColors();
  // hardwareUsages gets no default here: it is passed on as it is, and HardwareSection accepts its
  // absence.
  const { id: variantId, profileUsages, gridTemplates = NONE, gridUsages = NONE, glassUsages = NONE } = variant;
  // With the roles frame, leaf, additional and one unset, the first profile section shows one cut
  // and the second shows two; the frame's cut appears in neither. Both filters build new arrays at
  // each render, yet the usage objects in them stay the same, so the memoized cards can still skip
  // rendering.
  return (
    <>
      <View className="flex-row items-center gap-3">
        <Icon name="tune" size={26} color={primary} />
        <View className="flex-1">
          <AppText look="title" role="heading">
            {variantLabel(variant)}
          </AppText>
          <AppText look="caption" tone="muted">
            {uiText('Las cantidades pertenecen a una pieza de esta modulación.')}
          </AppText>
        </View>
      </View>
      <ProfileSection
        kind="leaf"
        variantId={variantId}
        usages={profileUsages.filter(({ assemblyRole }) => assemblyRole === 'leaf')}
        profiles={profiles.leaf}
        allProfiles={line.profiles}
        measures={measures}
        onChange={onChange}
      />
      <GridSection
        variantId={variantId}
        leafCount={variant.leafCount}
        templates={gridTemplates}
        usages={gridUsages}
        profiles={profiles.grid}
        measures={measures}
        onChange={onChange}
      />
      <ProfileSection
        kind="additional"
        variantId={variantId}
        // Cuts of the earlier builder that stood nowhere would hold up the step for ever.
        usages={profileUsages.filter(({ assemblyRole }) => assemblyRole !== 'frame' && assemblyRole !== 'leaf')}
        profiles={profiles.additional}
        allProfiles={line.profiles}
        measures={measures}
        onChange={onChange}
      />
      <HardwareSection
        variantId={variantId}
        usages={variant.hardwareUsages}
        hardware={line.hardware}
        onChange={onChange}
      />
      <PanelSection variantId={variantId} usages={glassUsages} measures={measures} onChange={onChange} />
    </>
  );
}
