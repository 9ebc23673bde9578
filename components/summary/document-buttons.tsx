/*
 * Offers the actions that finish a quotation: saving, five kinds of PDF, and sharing. Saving runs
 * the onSave prop, while the other buttons take their behavior from documents.buttonOf, called
 * with the name of the handler. The component holds no state.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';
import type { useDocuments } from './use-documents';

interface DocumentButtonsProps {
  /**
   * The result of the hook, which the parent calls and passes in. Only its type is imported here.
   */
  documents: ReturnType<typeof useDocuments>;
  onSave: () => Promise<void>;
  /** The quotation is being made from the surveyed openings of a project. */
  ofSurvey: boolean;
}

/** Saves the quotation, makes its papers and sends it. */
export function DocumentButtons({ documents, onSave, ofSurvey }: DocumentButtonsProps) {
  const { t } = useLocalization();
  // The survey flag changes the look and label of the first button, but both variants run the same
  // onSave. The props from buttonOf are spread after icon and label, so a key of the same name
  // would win over those. On the first PDF button className comes after the spread, which keeps it
  // sharing the row evenly with the save button.
  return (
    <>
      <View className="flex-row gap-3">
        {ofSurvey ? (
          <Button
            kind="success"
            icon="save"
            label={uiText('Finalizar cotización del levantamiento')}
            onPress={onSave}
            className="flex-1"
          />
        ) : (
          <Button icon="save" label={t('common.save')} onPress={onSave} className="flex-1" />
        )}
        <Button
          fill="#B45309"
          icon="picture-as-pdf"
          label={t('quote.generatePdf')}
          {...documents.buttonOf('handlePdf')}
          className="flex-1"
        />
      </View>
      <Button
        fill="#0F766E"
        icon="description"
        label={t('quote.customerPdf')}
        {...documents.buttonOf('handleClientPdf')}
      />
      <Button
        fill="#1565C0"
        icon="assignment"
        label={uiText('Contrato (con firmas)')}
        {...documents.buttonOf('handleContractPdf')}
      />
      <Button
        fill="#7E22CE"
        icon="content-cut"
        label={t('quote.cutSheet')}
        {...documents.buttonOf('handleCutSheetPdf')}
      />
      <Button
        fill="#475569"
        icon="build"
        label={uiText('Orden de Corte (Aluminero)')}
        {...documents.buttonOf('handleAlumineroPdf')}
      />
      <Button fill="#15803D" icon="share" label={t('common.share')} {...documents.buttonOf('handleShareQuotation')} />
    </>
  );
}
