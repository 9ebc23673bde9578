/*
 * Edits the profiles of a leaf in two parts: one list of verticals shared by the whole line, and a
 * list of horizontals for the active modulations. Both parts use the same profile section and
 * differ in the list selector, the texts and the function that makes a new profile. One sample
 * opening from formulaTest is passed to all the sections, so the box at the bottom changes the
 * results shown in both parts.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { HeadedGroup } from '@/components/ui/headed-group';
import { createDefaultHorizontal, createDefaultProfile } from '@/lib/custom-lines/v1/defaults';
import { activeModulations, inHorizontals, inLeafVerticals } from '@/lib/custom-lines/v1/edits';
import type { FormulaOpening } from '@/lib/custom-lines/v1/typed-numbers';
import type { CustomModulationV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';
import { FormulaProfileSection } from './formula-profile-section';
import { FormulaTestBox } from './formula-test-box';
import { LEAF_HORIZONTAL, LEAF_VERTICAL } from './profile-uses';

/**
 * Counts for the whole line, as the verticals are one shared list.
 */
const MOST_VERTICALS = 4;
/**
 * Counts per modulation: with two active modulations there can be up to 8 horizontals, 4 in either
 * list.
 */
const MOST_HORIZONTALS = 4;

/** The uprights are the same whatever the number of leaves; the rails are not. */
export function LeafTab({ line, updateLine, formulaTest }: EditorTabProps) {
  // Empty when no modulation is active. The warning then stands in for the horizontal sections,
  // while the verticals can still be edited.
  const modulations = activeModulations(line);
  return (
    <>
      <HeadedGroup
        title="Perfiles Verticales de Hoja"
        description={uiText('Los verticales son iguales para todas las modulaciones. A = Altura.')}
      />
      <FormulaProfileSection
        profiles={line.perfilesHojaVertical}
        use={LEAF_VERTICAL}
        inList={inLeafVerticals}
        updateLine={updateLine}
        opening={formulaTest.opening}
        most={MOST_VERTICALS}
        addLabel={uiText('Agregar perfil vertical')}
        create={() => createDefaultProfile('vertical')}
      />
      <View className="my-2 h-px bg-border" />
      <HeadedGroup
        title="Perfiles Horizontales de Hoja"
        description={uiText(
          'Cada modulación tiene sus propios horizontales porque el descuento cambia según la cantidad de hojas. B = Base.',
        )}
      />
      {modulations.length === 0 ? (
        <AppText look="caption" tone="warning">
          {uiText('Activa al menos una modulación en la pestaña Info para configurar horizontales.')}
        </AppText>
      ) : null}
      {modulations.map((modulation) => (
        <ModulationHorizontals
          key={modulation.hojas}
          modulation={modulation}
          updateLine={updateLine}
          opening={formulaTest.opening}
        />
      ))}
      <FormulaTestBox formulaTest={formulaTest} />
    </>
  );
}

interface ModulationHorizontalsProps {
  modulation: CustomModulationV1;
  updateLine: EditorTabProps['updateLine'];
  opening: FormulaOpening;
}

/**
 * A component of its own because the memo below is a hook, which can't be called inside the loop
 * over modulations. A new horizontal starts from the defaults for this leaf count, but with its
 * name blanked, so the card has no ready-made name to show.
 */
function ModulationHorizontals({
  modulation: { hojas, horizontales },
  updateLine,
  opening,
}: ModulationHorizontalsProps) {
  // Calling inHorizontals while drawing could give the section a different selector each time.
  // With the memo it stays the same until the leaf count changes, which keeps what useListEdits
  // receives steady.
  const inList = useMemo(() => inHorizontals(hojas), [hojas]);
  const title = `${hojas}${uiText(' Hojas')}`;
  return (
    <View role="group" aria-label={title} className="gap-3">
      <View className="rounded-xl bg-border px-3 py-2">
        <AppText look="heading" role="heading">
          {title}
        </AppText>
      </View>
      <FormulaProfileSection
        profiles={horizontales}
        use={LEAF_HORIZONTAL}
        inList={inList}
        updateLine={updateLine}
        opening={opening}
        most={MOST_HORIZONTALS}
        addLabel={`${uiText('Agregar horizontal (')}${hojas}H)`}
        create={() => ({ ...createDefaultHorizontal(hojas), nombre: '' })}
      />
    </View>
  );
}
