/*
 * Lets the user choose, change or delete the company logo that the PDFs show. The hook holds the
 * logo and the actions; this component only chooses between the picture with two buttons and a
 * large area to press. Choosing a first logo and changing one are the same action.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { FilePicture } from '@/components/ui/file-picture';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import { useLogo } from './use-logo';

export function LogoSection() {
  const { t } = useLocalization();
  // The version is the key of the picture: when it changes, the picture is mounted anew, even if
  // the address of the file is still the same.
  const { logoUri, version, pickLogo, removeLogo } = useLogo();
  // The preview is a square of 128 that the logo fills, so a wide one loses its sides: of 256 by
  // 128 only the middle half is seen.
  return (
    <>
      <AppText look="caption" tone="muted">
        {uiText('Sube el logo de tu empresa. Se mostrará en los PDF para clientes.')}
      </AppText>
      {logoUri ? (
        <View className="items-center gap-3">
          <FilePicture
            key={version}
            uri={logoUri}
            alt={uiText('Logo de Empresa (PDF)')}
            resizeMode="cover"
            style={{ width: 128, height: 128, borderRadius: 16 }}
          />
          <View className="flex-row gap-3">
            <Button kind="secondary" icon="edit" label={uiText('Cambiar')} onPress={pickLogo} className="flex-1" />
            <Button kind="danger" icon="delete" label={t('common.delete')} onPress={removeLogo} className="flex-1" />
          </View>
        </View>
      ) : (
        <UploadArea onPress={pickLogo} />
      )}
    </>
  );
}

/**
 * Stands in the place of the picture while there is no logo, and the whole area can be pressed.
 */
function UploadArea({ onPress }: { onPress: () => unknown }) {
  const { primary } = useColors();
  return (
    <PressArea
      aria-label={uiText('Subir Logo')}
      onPress={onPress}
      className="min-h-32 items-center justify-center gap-1 rounded-2xl border-2 border-dashed border-primary p-4"
    >
      <Icon name="add-photo-alternate" size={40} color={primary} />
      <AppText look="heading" tone="primary">
        {uiText('Subir Logo')}
      </AppText>
      <AppText look="caption" tone="muted">
        {uiText('Se recomienda imagen cuadrada')}
      </AppText>
    </PressArea>
  );
}
