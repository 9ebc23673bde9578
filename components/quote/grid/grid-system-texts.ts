/*
 * Holds the title, description and icon that the pages show for each grid system. Title and
 * description are getters, so uiText runs whenever one is read; plain strings would be fixed when
 * the module loads and miss a later change of language.
 */
import type { IconName } from '@/components/ui/icon';
import type { GridSystem1400 } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';

interface GridSystemText {
  title: string;
  description: string;
  icon: IconName;
}

/**
 * The Record type demands an entry for each member of GridSystem1400, so a new system without
 * texts fails the type check. A spread copies what the getters return at that moment, so don't
 * keep such a copy between renders.
 */
export const GRID_SYSTEM_TEXTS: Record<GridSystem1400, GridSystemText> = {
  barrotillo_recercado: {
    get title() {
      return uiText('Barrotillos y recercados');
    },
    get description() {
      return uiText('Sistema tradicional. Conserva sus cortes, descuentos y costos actuales.');
    },
    icon: 'grid-on',
  },
  pilastra_ventana: {
    get title() {
      return uiText('Pilastra ventana');
    },
    get description() {
      return uiText('Cuadrícula sin recercado con Pilastra Ventana y junquillos.');
    },
    icon: 'window',
  },
  pilastra_puerta: {
    get title() {
      return uiText('Pilastra puerta');
    },
    get description() {
      return uiText('Cuadrícula sin recercado con Pilastra Puerta y junquillos.');
    },
    icon: 'door-front',
  },
  pilastra_monumental: {
    get title() {
      return uiText('Pilastra Monumental');
    },
    get description() {
      return uiText('Cuadrícula sin recercado con Pilastra Monumental y junquillos.');
    },
    icon: 'account-balance',
  },
};
