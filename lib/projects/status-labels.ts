/*
 * Maps each project status to its Spanish label; `Record` makes a missing status a type error.
 */
import type { ProjectStatus } from './types';

export const PROJECT_STATUS_LABELS: Record<ProjectStatus, string> = {
  levantamiento: 'Levantamiento',
  cotizacion: 'Cotización',
  aprobado: 'Aprobado',
  produccion: 'En producción',
  instalado: 'Instalado',
  cerrado: 'Cerrado',
};
