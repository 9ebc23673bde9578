import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { IconTile } from '@/components/ui/icon-tile';
import { PRIVACY_SECTIONS } from '@/lib/guide/privacy-sections';
import { privacyContact, publicSite } from '@/lib/guide/public-site';
import { opener } from '@/lib/platform/open';

/** Fixed when the app is built, and Spanish in every language. */
export function PrivacyNotice() {
  const site = publicSite();
  const contact = privacyContact();
  const open = (path: string) => () => void opener.openWeb(`${site}${path}`).catch(() => undefined);
  return (
    <>
      <AppText look="label" tone="primary">
        Última actualización: 23 de septiembre de 2026
      </AppText>
      <AppText tone="muted">
        Esta versión se muestra dentro de la aplicación. La misma información se publica en una página HTTPS pública
        antes de cualquier envío o actualización en Google Play.
      </AppText>
      {PRIVACY_SECTIONS.map(({ title, body }) => (
        <View key={title} className="gap-2 rounded-2xl border border-border bg-surface p-4">
          <AppText look="heading" role="heading">
            {title}
          </AppText>
          <AppText tone="muted">{body}</AppText>
        </View>
      ))}
      <View className="gap-3 rounded-2xl border border-border bg-surface p-4">
        <IconTile icon="privacy-tip" />
        <AppText look="heading" role="heading">
          Contacto y página pública
        </AppText>
        <AppText tone="muted">
          {contact ? `Escribe a ${contact} para asuntos de privacidad. ` : ''}
          La página pública y la ruta externa para solicitar eliminación están disponibles en el sitio oficial.
        </AppText>
        <Button
          role="link"
          icon="open-in-new"
          label="Abrir aviso público"
          disabled={site === null}
          onPress={open('/privacidad')}
        />
        <Button
          role="link"
          kind="secondary"
          icon="delete-outline"
          label="Abrir eliminación de cuenta"
          disabled={site === null}
          onPress={open('/eliminar-cuenta')}
        />
      </View>
    </>
  );
}
