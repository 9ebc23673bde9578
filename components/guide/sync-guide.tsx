/*
 * Draws a static help page: two buttons that push the sync settings and account routes, then one
 * card for each entry of SYNC_GUIDE_TOPICS. The cards hold no open state of their own.
 * useOpenTopics keeps it by topic id, and the page hands each card its flag and a toggle bound to
 * that id.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { DarkPage } from '@/components/ui/dark-page';
import { SYNC_GUIDE_TOPICS } from '@/lib/guide/sync-topics';
import { HeroCard } from './hero-card';
import { HintCard } from './hint-card';
import { TopicCard } from './topic-card';
import { useOpenTopics } from './use-open-topics';

/** How several branches work together in the edition for browsers. */
export function SyncGuide() {
  const router = useRouter();
  // 'inicio' has to match the id of a topic; with no match, the page would start with all cards
  // closed. A toggle flips only its own id, so opening a second topic leaves the first one open.
  const { isOpen, toggle } = useOpenTopics('inicio');
  return (
    <DarkPage eyebrow="TOLVARINESCA ERP WEB" title="Guía de sincronización" backLabel="Volver">
      <HeroCard
        icon="hub"
        title="Trabaja con varias sucursales sin mezclar datos"
        text="Esta ayuda es para la edición Web. Android continúa trabajando localmente por ahora."
      />
      <Button icon="groups" label="Empresa y sincronización" onPress={() => router.push('/sync-settings')} />
      <Button kind="secondary" icon="devices" label="Cuenta TOLVARINESCA" onPress={() => router.push('/account')} />
      <AppText tone="muted">Abre cada tema para ver los pasos.</AppText>
      <View className="gap-3">
        {SYNC_GUIDE_TOPICS.map(({ id, items, ...topic }) => (
          <TopicCard key={id} {...topic} steps={items} expanded={isOpen(id)} onToggle={() => toggle(id)} />
        ))}
      </View>
      <HintCard
        icon="verified-user"
        look="success"
        text="Antes de probar una función nueva, utiliza una empresa, una sucursal y materiales temporales. No uses datos productivos para experimentar conflictos u offline."
      />
    </DarkPage>
  );
}
