/*
 * Lists the frame profiles of a line between a heading and the box for the sample opening. Edits
 * leave through updateLine, aimed at the right list by inFrame, while the sample opening just
 * feeds the cards.
 */
import { HeadedGroup } from '@/components/ui/headed-group';
import { createDefaultProfile } from '@/lib/custom-lines/v1/defaults';
import { inFrame } from '@/lib/custom-lines/v1/edits';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';
import { FormulaProfileSection } from './formula-profile-section';
import { FormulaTestBox } from './formula-test-box';
import { FRAME_PROFILE } from './profile-uses';

/**
 * Used for both the heading's sentence and the section's limit, so the two agree. With 4 profiles
 * the add button is gone; after one is removed it returns.
 */
const MOST_FRAME_PROFILES = 4;

export function FrameTab({ line, updateLine, formulaTest }: EditorTabProps) {
  return (
    <>
      <HeadedGroup
        title="Perfiles del Marco"
        description={`${uiText('A = Altura, B = Base. Hasta ')}${MOST_FRAME_PROFILES}${uiText(' perfiles. Agrega operaciones (+, -, ×, ÷).')}`}
      />
      <FormulaProfileSection
        profiles={line.perfilesMarco}
        use={FRAME_PROFILE}
        inList={inFrame}
        updateLine={updateLine}
        opening={formulaTest.opening}
        most={MOST_FRAME_PROFILES}
        addLabel={uiText('Agregar perfil')}
        create={createDefaultProfile}
      />
      <FormulaTestBox formulaTest={formulaTest} />
    </>
  );
}
