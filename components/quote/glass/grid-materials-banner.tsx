import { Notice } from '@/components/ui/notice';
import type { GridMaterialSummary } from '@/lib/engine/grid/grid-types';
import { uiText } from '@/lib/localization/ui-text';

/** Stands in place of the panel type when the grid has settled the material of each section. */
export function GridMaterialsBanner({ glassCount, duelaCount }: GridMaterialSummary) {
  const glass = glassCount === 1 ? uiText('sección de vidrio') : uiText('secciones de vidrio');
  const planks = duelaCount === 1 ? uiText('sección de Duela') : 'secciones de Duela';
  return (
    <Notice
      icon="grid-view"
      title={uiText('Material definido por cuadro')}
      text={`${uiText('La cuadrícula conserva ')}${glassCount} ${glass} y ${duelaCount} ${planks}${uiText('. Aquí solo configuras sus acabados.')}`}
    />
  );
}
