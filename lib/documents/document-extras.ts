import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import type { DocumentExtras } from './types';

/** The company's name and line as documents carry them: never blank. */
export const documentBranding = ({
  pdfNombreEmpresa,
  pdfSubtitulo,
}: Pick<AppSettings, 'pdfNombreEmpresa' | 'pdfSubtitulo'>): Pick<
  DocumentExtras,
  'pdfBrandName' | 'pdfBrandSubtitle'
> => ({
  pdfBrandName: pdfNombreEmpresa.trim() || DEFAULT_SETTINGS.pdfNombreEmpresa,
  pdfBrandSubtitle: pdfSubtitulo.trim() || DEFAULT_SETTINGS.pdfSubtitulo,
});
