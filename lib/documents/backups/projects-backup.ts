/*
 * Lists the projects with how many openings were measured and how many quotations relate to each.
 * That relation is worked out row by row through belongsTo, so the work grows with projects times
 * quotations.
 */
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { BackupDocument } from '../types';
import { statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

export const buildProjectsBackupDocument = (
  projects: readonly Project[],
  quotations: readonly Quotation[],
): BackupDocument => ({
  title: 'Respaldo de proyectos y levantamientos',
  subtitle: 'Proyectos locales con sus huecos medidos y cotizaciones relacionadas',
  sections: [
    backupSection({
      title: 'Proyectos registrados',
      entries: projects,
      columns: {
        Proyecto: ({ title }) => title,
        Cliente: ({ client }) => client.nombre || 'Sin cliente',
        Estado: ({ status }) => statusLabel(status),
        'Huecos medidos': ({ survey }) => survey.openings.length,
        // Twenty projects and a hundred quotations take 2,000 comparisons. A quotation that
        // matches by both id and title is counted once, as filter looks at it once per project.
        Cotizaciones: (project) => quotations.filter((quotation) => belongsTo(quotation, project)).length,
      },
      emptyMessage: 'Aún no hay proyectos guardados.',
    }),
  ],
});

/** Quotations that weren't begun from a project name it by its title. */
const belongsTo = ({ projectId, cliente }: Quotation, { id, title }: Project): boolean =>
  projectId === id || cliente.proyecto === title;
