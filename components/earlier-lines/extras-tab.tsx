/*
 * Draws the tab for a line's additional profiles, passing the section the list, its texts, the
 * wrapper that aims edits at this list and the function that makes a new profile. The section gets
 * just the opening of the formula test, while the test box below gets the whole test, so both work
 * from the same trial measures.
 */
import { HeadedGroup } from '@/components/ui/headed-group';
import { createDefaultAdditionalProfile } from '@/lib/custom-lines/v1/defaults';
import { inAdditional } from '@/lib/custom-lines/v1/edits';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';
import { FormulaProfileSection } from './formula-profile-section';
import { FormulaTestBox } from './formula-test-box';
import { EXTRA_PROFILE } from './profile-uses';

/** Profiles that belong neither to the frame nor to a leaf. */
export function ExtrasTab({ line, updateLine, formulaTest }: EditorTabProps) {
  return (
    <>
      <HeadedGroup
        title="Perfiles Adicionales"
        description={uiText('Sello central, cierre, cubrejuntas, refuerzos, etc.')}
      />
      <FormulaProfileSection
        profiles={line.perfilesAdicionales}
        use={EXTRA_PROFILE}
        inList={inAdditional}
        updateLine={updateLine}
        opening={formulaTest.opening}
        addLabel={uiText('Agregar perfil adicional')}
        create={createDefaultAdditionalProfile}
      />
      <FormulaTestBox formulaTest={formulaTest} />
    </>
  );
}
