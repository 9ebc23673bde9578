import type { WorkColor } from '@/components/ui/work-colors';
import type { InstallationStatus } from '@/lib/inventory/types';
import { ownValue } from '@/lib/records/own-value';

interface InstallationStep {
  label: string;
  color: WorkColor;
  /** What the button that leads on says, and where it leads. */
  next?: { label: string; status: InstallationStatus };
  /** It can still be done, or called off. */
  open: boolean;
}

const STEPS: Record<InstallationStatus, InstallationStep> = {
  pending: {
    label: 'PENDIENTE',
    color: 'waiting',
    next: { label: 'Marcar programada', status: 'scheduled' },
    open: true,
  },
  scheduled: {
    label: 'PROGRAMADA',
    color: 'underWay',
    next: { label: 'Iniciar instalación', status: 'in_progress' },
    open: true,
  },
  in_progress: {
    label: 'EN INSTALACIÓN',
    color: 'partial',
    next: { label: 'Cerrar como instalada', status: 'installed' },
    open: true,
  },
  installed: { label: 'INSTALADA', color: 'done', open: false },
  cancelled: { label: 'CANCELADA', color: 'cancelled', open: false },
};

/** A damaged record shows its status as it stands, and offers nothing. */
export const installationStep = (status: InstallationStatus): InstallationStep =>
  ownValue(STEPS, status) ?? { label: String(status), color: 'cancelled', open: false };
