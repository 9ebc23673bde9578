import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { pictures } from '@/lib/platform/pictures';

export type PhotoSource = 'camera' | 'library';

interface PhotoWish {
  /** JPEG quality from 0 to 1. */
  quality: number;
  /** What the user reads after refusing the camera. */
  whyCamera: string;
}

/** The address of one photo; null when the user gives none. */
export async function choosePhoto(source: PhotoSource, { quality, whyCamera }: PhotoWish): Promise<string | null> {
  if (source === 'library') return (await pictures.pick({ quality }))[0]?.uri ?? null;
  if (await pictures.askForCamera()) return (await pictures.take({ quality }))?.uri ?? null;
  alerts.show(uiText('Permiso requerido'), whyCamera);
  return null;
}
