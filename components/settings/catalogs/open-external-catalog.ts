/*
 * Opens a catalogue's address through the platform's opener, and turns each way of failing into an
 * alert instead of a rejected promise.
 */
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { opener } from '@/lib/platform/open';
import type { OfficialCatalogLink } from '@/lib/settings/official-catalogs';

/** Shows a maker's page outside the app, in whatever the device opens web addresses with. */
export async function openExternalCatalog({ url }: OfficialCatalogLink): Promise<void> {
  // An empty address gets its own message, since checking the connection wouldn't help.
  if (!url) {
    alerts.show(uiText('No se pudo abrir'), 'Esta versión no tiene la dirección de este catálogo.');
    return;
  }
  try {
    if (await opener.canOpenWeb(url)) {
      await opener.openWeb(url);
      return;
    }
  } catch (error) {
    console.error('Could not open the catalogue:', error);
  }
  // Reached when the opener declines the address and when it throws; success has returned before.
  alerts.show(
    uiText('No se pudo abrir'),
    'Verifica tu conexión e inténtalo nuevamente desde el navegador del dispositivo.',
  );
}
