import { uiText } from '@/lib/localization/ui-text';
import { produceDocument } from './document-entry';

/** Prints the bar optimiser's finished page as it is. Never fails. */
export const generateOptimizerPdfToFile = (page: string, fileName: string): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar PDF'),
    logPrefix: 'PDF optimizer file error:',
    fileName,
    build: () => page,
  });
