import type { Ref } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { buildInstallationsBackupDocument } from '@/lib/documents/backups/installations-backup';
import type { Installation } from '@/lib/inventory/types';
import { InstallationCard } from './installation-card';
import { installationStep } from './installation-steps';
import type { Installations } from './use-installations';

/** All installations, the last changed first, under how many are still to be done. */
export function InstallationList({ installations: shown }: { installations: Installations }) {
  const { bottom } = useSafeAreaInsets();
  const { installations, expandedId, toggle, actions } = shown;
  const steady = useSteadyCard<Installation>(toggle);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={installations}
      keyExtractor={({ id }) => id}
      extraData={expandedId}
      renderItem={({ item }) => (
        <InstallationCard
          installation={item}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          actions={actions}
        />
      )}
      ListHeaderComponent={<ListHead ref={steady.listHead} installations={installations} />}
      ListEmptyComponent={
        <EmptyState
          icon="event-available"
          title="Sin instalaciones pendientes"
          text="Aparecerán automáticamente al terminar una orden de Producción."
        />
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

function ListHead({ ref, installations }: { ref: Ref<View>; installations: readonly Installation[] }) {
  return (
    <View ref={ref} className="gap-3">
      <BannerCard
        icon="construction"
        title="Agenda y evidencia"
        text="Las órdenes terminadas llegan aquí sin modificar el estado comercial."
        count={installations.filter(({ status }) => installationStep(status).open).length}
      />
      <OperationalBackupButton
        document={() => buildInstallationsBackupDocument(installations)}
        fileLabel="Instalacion"
        subtitle="Agenda, checklist, evidencia y firma"
      />
    </View>
  );
}
