/*
 * Lets the user choose the grid drawing for a piece made on a custom line. useCustomGrid prepares
 * the grid and reports loading until it is done; after that the screen shows either an error or
 * the choice of templates. A choice goes back through choose, and once grid.chosen is set the
 * rules card appears below the templates.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { GridRulesCard } from '@/components/quote/custom-grid/grid-rules-card';
import { GridTemplateCards } from '@/components/quote/custom-grid/grid-template-cards';
import { useCustomGrid } from '@/components/quote/custom-grid/use-custom-grid';
import { HeadedGroup } from '@/components/ui/headed-group';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';

export default function CustomGridQuoteScreen() {
  useTextsFollowLanguage();
  const { loading, grid, choose, blocker, handleContinue } = useCustomGrid();
  const title = uiText('Cuadrícula');
  // Must come before the check for a missing grid: otherwise a grid that is still being prepared
  // could be reported as an error.
  if (loading) {
    return (
      <WizardPage title={title}>
        <LoadingState text="Preparando diseños…" />
      </WizardPage>
    );
  }
  // Loading is over and there is still no grid, so the page has no footer here: the user can't
  // continue and is sent back to the measures step by the text.
  if (!grid) {
    return (
      <WizardPage title={title}>
        <Notice
          tone="error"
          icon="error-outline"
          title={uiText('No se pudo preparar la pieza')}
          text={uiText('Regresa a Medidas y selecciona nuevamente la modulación.')}
        />
      </WizardPage>
    );
  }
  // An empty list of templates is not an error. With offered.length at 0 the warning takes the
  // place of the cards, while the footer button remains and is governed by blocker alone; that is
  // what lets its text promise that the user can continue without a grid.
  return (
    <WizardPage
      title={title}
      footer={<ContinueButton label={uiText('Continuar a relleno')} blocker={blocker} onPress={handleContinue} />}
    >
      <Notice
        icon="grid-view"
        title="Elige el dibujo de la cuadrícula"
        text="Cada tarjeta representa una hoja. Esta selección no modifica perfiles, fórmulas ni cortes configurados en tu Línea Personalizada."
      />
      {grid.offered.length > 0 ? (
        <HeadedGroup title="Diseño para todas las hojas">
          <GridTemplateCards grid={grid} onChoose={choose} />
        </HeadedGroup>
      ) : (
        <Notice
          tone="warning"
          icon="grid-off"
          title="Esta modulación no tiene cuadrícula"
          text={uiText(
            'Puedes continuar. Si la necesitas, agrega un perfil y su fórmula en la configuración física de la línea.',
          )}
        />
      )}
      {grid.chosen ? <GridRulesCard rules={grid.rules} /> : null}
    </WizardPage>
  );
}
