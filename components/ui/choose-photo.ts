import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { pictures } from '@/lib/platform/pictures';
import { forgetOpenCamera, leftOpenCamera, noteOpenCamera, type PhotoTarget } from '@/lib/storage/open-camera';

export type PhotoSource = 'camera' | 'library';

interface PhotoWish {
  /** JPEG quality from 0 to 1. */
  quality: number;
  /** What the user reads after refusing the camera. */
  whyCamera: string;
  /** Gets the photo at the next start, should the system end the app behind the camera. */
  target: PhotoTarget;
}

/** The address of one photo; null when the user gives none. */
export async function choosePhoto(source: PhotoSource, wish: PhotoWish): Promise<string | null> {
  const { quality, whyCamera } = wish;
  if (source === 'library') return (await pictures.pick({ quality }))[0]?.uri ?? null;
  if (await pictures.askForCamera()) return takePhoto(wish);
  alerts.show(uiText('Permiso requerido'), whyCamera);
  return null;
}

async function takePhoto({ quality, target }: PhotoWish): Promise<string | null> {
  // A full phone can't keep the note, but perhaps the photo.
  const failed = (error: unknown) => console.error('Could not note the open camera:', error);
  await noteOpenCamera(target).catch(failed);
  try {
    return (await pictures.take({ quality }))?.uri ?? null;
  } finally {
    await forgetOpenCamera().catch(failed);
  }
}

/** The photo that was taken for this place when the system ended the app, and what it is for. Given once. */
export async function takeLostPhoto(
  place: string,
  { quality }: Pick<PhotoWish, 'quality'>,
): Promise<{ item: string; photo: string } | null> {
  const camera = await leftOpenCamera(place);
  if (!camera) return null;
  // First, or a photo that is too large for the phone's memory would end each start.
  await forgetOpenCamera();
  const picture = await pictures.takeLost(camera.since, { quality });
  return picture && { item: camera.item, photo: picture.uri };
}
