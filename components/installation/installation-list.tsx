/*
 * Lists the installations as cards below a banner with the number of open ones and a button for
 * the backup document. The entries are shown in the order in which `useInstallations` sorted them.
 * `CardList` gives each card its folding props through `card`, while the same `actions` go to all
 * of them.
 */
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { CardList } from '@/components/ui/card-list';
import { EmptyState } from '@/components/ui/empty-state';
import { buildInstallationsBackupDocument } from '@/lib/documents/backups/installations-backup';
import { InstallationCard } from './installation-card';
import { installationStep } from './installation-steps';
import type { Installations } from './use-installations';

/** All installations, the last changed first, under how many are still to be done. */
export function InstallationList({ installations: { installations, actions } }: { installations: Installations }) {
  // The banner counts what `installationStep` calls open: one pending, one in progress, two
  // installed and one cancelled give 2. The backup takes the whole list, closed ones too, and is
  // passed as a function so that it's built only when asked for.
  return (
    <CardList
      entries={installations}
      renderCard={(installation, card) => <InstallationCard installation={installation} actions={actions} {...card} />}
      empty={
        <EmptyState
          icon="event-available"
          title="Sin instalaciones pendientes"
          text="Aparecerán automáticamente al terminar una orden de Producción."
        />
      }
    >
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
    </CardList>
  );
}
