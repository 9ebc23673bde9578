/*
 * Turns the status of an order into the label, colour and icon that stand for it on screen. A
 * table holds the looks, and a status without an entry of its own there gets a grey one.
 */
import type { IconName } from '@/components/ui/icon';
import type { WorkColor } from '@/components/ui/work-colors';
import type { WorkOrderStatus } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { ownValue } from '@/lib/records/own-value';

interface StatusLook {
  readonly label: string;
  color: WorkColor;
  icon: IconName;
}

/** Cancelled orders aren't listed. */
const STATUS_LOOKS: Record<Exclude<WorkOrderStatus, 'cancelled'>, StatusLook> = {
  ready: {
    // A getter, so that the text is asked for at each reading. A plain value would be fixed once,
    // when the module is loaded.
    get label() {
      return uiText('Lista para producción');
    },
    color: 'waiting',
    icon: 'assignment',
  },
  in_production: {
    get label() {
      return uiText('En producción');
    },
    color: 'underWay',
    icon: 'precision-manufacturing',
  },
  completed: {
    get label() {
      return uiText('Terminada');
    },
    color: 'done',
    icon: 'check-circle',
  },
};

/** What tells how far an order is. A damaged record shows its status as it stands. */
export const orderStatusLook = (status: WorkOrderStatus): StatusLook =>
  ownValue(STATUS_LOOKS, status) ?? { label: String(status), color: 'cancelled', icon: 'assignment' };
