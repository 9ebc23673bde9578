import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { Client } from '@/lib/quote/client';

/** For whom the quotation is. */
export function ClientSection({ client }: { client: Client }) {
  const { t } = useLocalization();
  return (
    <SectionCard title={t('document.customer')}>
      <AppText>{client.telefono ? `${client.nombre} • ${client.telefono}` : client.nombre}</AppText>
      {client.proyecto ? <AppText tone="muted">{`${uiText('Proyecto: ')}${client.proyecto}`}</AppText> : null}
    </SectionCard>
  );
}
