import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import type { DocumentBranding } from './types';

/** The company's name and line as documents carry them: never blank. */
export const documentBranding = ({
  pdfNombreEmpresa,
  pdfSubtitulo,
}: Pick<AppSettings, 'pdfNombreEmpresa' | 'pdfSubtitulo'>): DocumentBranding => ({
  pdfBrandName: pdfNombreEmpresa.trim() || DEFAULT_SETTINGS.pdfNombreEmpresa,
  pdfBrandSubtitle: pdfSubtitulo.trim() || DEFAULT_SETTINGS.pdfSubtitulo,
});
