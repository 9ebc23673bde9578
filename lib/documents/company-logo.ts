import { fileStore } from '@/lib/platform/files';
import type { AppSettings } from '@/lib/settings/types';

/** The company's logo as documents take it. A document without it is better than none. */
export async function getLogoBase64({ logoUri }: Pick<AppSettings, 'logoUri'>): Promise<string | undefined> {
  if (!logoUri) return undefined;
  try {
    return `data:image/jpeg;base64,${await fileStore.readBase64(logoUri)}`;
  } catch (error) {
    console.warn('Could not read logo:', error);
    return undefined;
  }
}
