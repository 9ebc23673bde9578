/*
 * Shows the client's name, phone and project, and leaves all editing to the parent through onEdit.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { Client } from '@/lib/quote/client';

/** For whom the quotation is. */
export function ClientSection({ client, onEdit }: { client: Client; onEdit: () => void }) {
  const { t } = useLocalization();
  // The bullet appears only between a name and a phone, so an empty phone leaves the bare name
  // with no trailing separator. An empty project drops its whole line, label included.
  return (
    <SectionCard
      title={t('document.customer')}
      aside={
        <Button
          kind="secondary"
          icon="edit"
          label={t('common.edit')}
          spokenLabel={uiText('Editar cliente')}
          onPress={onEdit}
        />
      }
    >
      <AppText>{client.telefono ? `${client.nombre} • ${client.telefono}` : client.nombre}</AppText>
      {client.proyecto ? <AppText tone="muted">{`${uiText('Proyecto: ')}${client.proyecto}`}</AppText> : null}
    </SectionCard>
  );
}
