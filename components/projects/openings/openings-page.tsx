/*
 * Shows a project's openings with their quoting progress and lets the user pick the next one to
 * quote. The hook supplies the openings, the counts and the handlers; this page only arranges them
 * and links to the survey. With openings present the survey is reached from the footer, without
 * them from the empty state, so one of the two buttons is there in either case.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { ScrollPage } from '@/components/ui/scroll-page';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { ShownProject } from '../project-page';
import { OpeningCard } from './opening-card';
import { useOpeningQuotes } from './use-opening-quotes';

/** Where the openings of a project are quoted, one after another into one quotation. */
export function OpeningsPage({ project, reload }: ShownProject) {
  const router = useRouter();
  const { t } = useLocalization();
  // The rest object takes everything else the hook returns, so a field added to the progress lands
  // in counts and is spread into Counts as well. Taking returnToSummary out by name keeps the
  // handler from going along.
  const { openings, startQuote, returnToSummary, ...counts } = useOpeningQuotes(project);
  // Shared by both ways to the survey, which differ in how they navigate. Editing pushes it, so
  // going back leads here again; adding the first opening replaces this page, so going back skips
  // the empty list.
  const survey = { pathname: '/project-survey', params: { id: project.id } } as const;
  // The hint follows the number of pieces in the current quotation: from one on it tells the user
  // to add the next opening, at zero it explains how to start. The button to the summary depends
  // on the handler instead, which is undefined unless an unfinished quotation belongs to this
  // project.
  return (
    <ScrollPage
      title={t('project.openings')}
      onRefresh={reload}
      footer={
        openings.length > 0 ? (
          <Button
            kind="secondary"
            icon="edit"
            label={uiText('Editar Levantamiento')}
            onPress={() => router.push(survey)}
          />
        ) : undefined
      }
    >
      <SectionCard title={project.title} description={project.client.nombre || uiText('Sin cliente')}>
        <Counts {...counts} />
        <AppText look="caption" tone="muted">
          {counts.inQuote > 0
            ? uiText(
                'Cotización conjunta en curso. Selecciona la siguiente abertura pendiente; las piezas ya agregadas permanecerán en el mismo Resumen.',
              )
            : uiText(
                'Selecciona una abertura. El flujo normal se abrirá desde cero y los datos del levantamiento estarán disponibles únicamente como referencia.',
              )}
        </AppText>
        {returnToSummary ? (
          <Button kind="secondary" icon="receipt-long" label={uiText('Volver al resumen')} onPress={returnToSummary} />
        ) : null}
      </SectionCard>
      {openings.map((quoted, index) => (
        <OpeningCard key={quoted.opening.id} quoted={quoted} number={index + 1} onPress={startQuote} />
      ))}
      {openings.length === 0 ? (
        <SectionCard>
          <EmptyState icon="architecture" title={uiText('No hay aberturas registradas')}>
            <Button label={uiText('Agregar en Levantamiento')} onPress={() => router.replace(survey)} />
          </EmptyState>
        </SectionCard>
      ) : null}
    </ScrollPage>
  );
}

interface CountsProps {
  quoted: number;
  inQuote: number;
  pending: number;
}

/**
 * The piece count of the current quotation appears only above zero, the other two always. With 2
 * quoted, 0 in the quotation and 3 pending there are two badges, reading 2 and 3.
 */
function Counts({ quoted, inQuote, pending }: CountsProps) {
  const { t } = useLocalization();
  const { success, primary, warning } = useColors();
  return (
    <View className="flex-row flex-wrap gap-2">
      <Badge label={`${quoted} ${t('project.quoted')}`} color={success} />
      {inQuote > 0 ? <Badge label={`${inQuote} ${t('project.inQuote')}`} color={primary} /> : null}
      <Badge label={`${pending} ${t('project.pending')}`} color={warning} />
    </View>
  );
}
