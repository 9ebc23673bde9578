import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { missingLine } from '@/components/ui/missing-line';
import { routeParam } from '@/components/ui/route-param';
import { useGoBack } from '@/components/ui/use-go-back';
import type { Client } from '@/lib/quote/client';
import { nextQuoteRoute } from '@/lib/quote/edit-route';

type ClientParams = Partial<Record<keyof Client | 'projectId' | 'lineChosen' | 'fromSummary', string | string[]>>;

/** What an address says of the client goes before what the quotation holds; an empty parameter says nothing. */
export function useClientStep() {
  const router = useRouter();
  const goBack = useGoBack();
  const { t } = useLocalization();
  const params = useLocalSearchParams<ClientParams>();
  const { state, setCliente, setProjectId } = useQuote();
  const [client, setClient] = useState((): Client => {
    const textOf = (field: keyof Client) => routeParam(params[field]) || state.cliente[field];
    return {
      nombre: textOf('nombre'),
      telefono: textOf('telefono'),
      direccion: textOf('direccion'),
      proyecto: textOf('proyecto'),
      notas: textOf('notas'),
    };
  });
  const projectId = routeParam(params.projectId) || state.projectId || null;
  const blocker = missingLine([[t('common.name'), client.nombre.trim()]]);
  /** All pieces of the quotation stand already: nothing but the client is corrected. */
  const isCorrection = Boolean(routeParam(params.fromSummary));

  return {
    client,
    change: (changes: Partial<Client>) => setClient((held) => ({ ...held, ...changes })),
    projectId,
    /** What keeps the step from going on. */
    blocker,
    /** On the way back to the summary: a name that was put right there stays so. */
    keepCorrection: () => {
      if (isCorrection && !blocker) setCliente(client);
    },
    handleContinue: () => {
      setCliente(client);
      if (isCorrection) return goBack();
      setProjectId(projectId);
      router.push(nextQuoteRoute(routeParam(params.lineChosen) ? 'line' : 'client', state));
    },
  };
}
