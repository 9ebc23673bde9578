import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { fileStore } from '@/lib/platform/files';
import { fileUri } from '@/lib/platform/files/addresses';
import { pictures } from '@/lib/platform/pictures';

/** Papers print it 16 mm wide, and each of them carries it whole. */
const LOGO = { square: true, quality: 0.5, longestSide: 400 };

/** The company's logo, stored at once. */
export function useLogo() {
  const { settings, updateSettings } = useApp();
  /** A new logo stands at the address of the old one: without a key of its own the old picture would stay on screen. */
  const [version, setVersion] = useState(0);

  const storeLogo = (logoUri: string) => updateSettings({ logoUri }, { tellEachFailure: true });

  const pickLogo = async () => {
    try {
      const [picture] = await pictures.pick(LOGO);
      if (!picture) return;
      const logoUri = fileUri(documentsFolder(), 'company_logo.jpg');
      await fileStore.move(picture.uri, logoUri);
      setVersion((last) => last + 1);
      if (!(await storeLogo(logoUri))) return;
      alerts.show(uiText('Logo guardado'), uiText('Tu logo se usará en los PDF para clientes.'));
    } catch (error) {
      console.error('Error picking logo:', error);
      alerts.show(uiText('Error'), uiText('No se pudo seleccionar la imagen. Verifica los permisos de la app.'));
    }
  };

  const removeLogo = async () => {
    if (!(await storeLogo(''))) return;
    alerts.show(uiText('Logo eliminado'), uiText('Se usará el logo por defecto TV.'));
  };

  return { logoUri: settings.logoUri, version, pickLogo, removeLogo };
}

function documentsFolder(): string {
  const folder = fileStore.documentsFolder();
  if (folder === null) throw new Error('The device gives no documents folder.');
  return folder;
}
