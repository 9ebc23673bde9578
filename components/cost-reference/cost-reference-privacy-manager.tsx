/*
 * Chooses between an explanation of why taking part is impossible and the card with the current
 * choice. The checks go in order: a configured server, then the loaded state, then the region of
 * the workshop. The state and its actions come from `usePrivacyCard`, and the same `card` object
 * is handed to the notice, so the buttons here and the dialog act on one state.
 */
import { ActivityIndicator, View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { hasServer } from '@/lib/account/server-address';
import { isCostReferenceRegion } from '@/lib/cost-reference/notice';
import { CostReferenceAdminExport } from './cost-reference-admin-export';
import { PrivacyNotice } from './privacy-notice';
import { usePrivacyCard, type PrivacyCard } from './use-privacy-card';

const TITLE = 'Referencias de costos';

/** Shows on the settings screen whether the workshop shares its costs, and lets it join, change its state or leave. */
export function CostReferencePrivacyManager() {
  // The card is a component of its own so that its hooks run only where there is a server; hooks
  // can't be called behind a condition within one component.
  return hasServer() ? (
    <ParticipationCard />
  ) : (
    <Unavailable text="Esta versión de la app no tiene un servidor configurado, así que no puede participar." />
  );
}

const Unavailable = ({ text }: { text: string }) => <SectionCard title={TITLE} description={text} />;

/**
 * The keys come from the type of the hook, so a new state of participation won't compile until it
 * has a label.
 */
const STATUS_LABELS: Record<PrivacyCard['participation'], string> = {
  accepted: 'Participación activa',
  declined: 'No participas',
  withdrawn: 'Participación desactivada',
  unanswered: 'Aún sin decisión',
};

function ParticipationCard() {
  const { settings } = useApp();
  const { primary } = useColors();
  // Must stay above the early returns: React needs the same hooks in the same order at every
  // render.
  const card = usePrivacyCard();
  if (card.loading) {
    return (
      <SectionCard>
        <View role="status" aria-live="polite" aria-label={TITLE}>
          <ActivityIndicator color={primary} />
        </View>
      </SectionCard>
    );
  }
  // Read from the current settings at each render, so changing the country or currency swaps the
  // card at once. Outside the region neither the buttons nor the notice are drawn.
  if (!isCostReferenceRegion(settings.regionalConfig)) {
    return (
      <Unavailable text="Esta participación sólo está disponible cuando el país de trabajo es México y la moneda es MXN." />
    );
  }
  // `takesPart` decides whether the button for leaving exists and what the notice button says.
  // While a change is under way, `busy` disables leaving, which prevents a second press, but the
  // notice can still be opened.
  return (
    <SectionCard>
      <View className="flex-row items-center gap-3">
        <Icon name="shield" size={28} color={primary} />
        <View className="flex-1">
          <AppText look="heading" role="heading">
            {TITLE}
          </AppText>
          <AppText look="label" tone="primary" role="status">
            {STATUS_LABELS[card.participation]}
          </AppText>
        </View>
      </View>
      <AppText look="caption" tone="muted">
        Puedes consultar el aviso y activar o desactivar tu participación voluntaria. Esta elección no limita ninguna
        función de ERP.
      </AppText>
      {card.takesPart ? (
        <Button
          kind="danger"
          label={card.busy ? 'Actualizando…' : 'Desactivar participación'}
          disabled={card.busy}
          onPress={card.askToWithdraw}
        />
      ) : null}
      <Button
        kind="secondary"
        label={card.takesPart ? 'Ver aviso de privacidad' : 'Revisar aviso y decidir'}
        onPress={() => card.setNoticeOpen(true)}
      />
      <CostReferenceAdminExport />
      <PrivacyNotice card={card} />
    </SectionCard>
  );
}
