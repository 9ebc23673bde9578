/*
 * Supplies the questions and answers of the help for the client step; they promise that only the
 * name is required, so they have to change along with that rule.
 */
import type { QuickHelpItem } from '@/components/ui/quick-help-card';

export const CLIENT_HELP: readonly QuickHelpItem[] = [
  {
    question: '¿Qué campos son obligatorios?',
    answer: 'Sólo el nombre. Teléfono, dirección, proyecto y notas son opcionales y puedes agregarlos después.',
  },
  {
    question: '¿Qué sigue al continuar?',
    answer: 'Seleccionarás la línea y después definirás producto, medidas, materiales y diseño de la pieza.',
  },
  {
    question: '¿Puedo corregir algo más adelante?',
    answer:
      'Sí. Antes de guardar revisa el Resumen; las cotizaciones guardadas también pueden abrirse desde Historial para continuar trabajando.',
  },
];
