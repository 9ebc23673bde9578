/*
 * Draws a project as a technical sheet to read: its facts, the general notes if there are some,
 * the openings in survey order, and the quotations that the app's history holds for it. Nothing is
 * edited here. The PDF button hands the project, those quotations and the measurement preferences
 * to the generator through print, which turns a failure into an alert. The two lower buttons lead
 * on to the survey and to the quoting of openings, with the project's id as the route parameter.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { SectionCard } from '@/components/ui/section-card';
import { generateProjectSheetPdf } from '@/lib/documents/project-sheet/project-sheet';
import { messageOf } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { quotationsForProject } from '@/lib/projects/quoted-openings';
import { PROJECT_STATUS_LABELS } from '@/lib/projects/status-labels';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { ShownProject } from '../project-page';
import { SheetOpening } from './sheet-opening';

/** What was measured on site and what is planned, without any price: for the workshop and whoever installs. */
export function SheetPage({ project }: ShownProject) {
  // The buttons push their screens, so this sheet stays beneath them and going back returns to it.
  const router = useRouter();
  const { t, measurementPreferences } = useLocalization();
  // One list serves both the page and the PDF, so the two name the same quotations.
  const quotations = quotationsForProject(project.id, useApp().history);
  const { id, survey } = project;
  return (
    <ScrollPage title={t('project.sheet')}>
      <Notice icon="visibility-off" text={uiText('Documento técnico sin costos, precios ni totales comerciales.')} />
      <ProjectFacts project={project} />
      {survey.generalNotes ? (
        <SectionCard title={t('common.notes')}>
          <AppText>{survey.generalNotes}</AppText>
        </SectionCard>
      ) : null}
      <AppText look="title" role="heading">{`${t('dashboard.survey')} (${survey.openings.length})`}</AppText>
      {survey.openings.map((opening, index) => (
        <SheetOpening key={opening.id} opening={opening} number={index + 1} />
      ))}
      {quotations.length > 0 ? <LinkedQuotations quotations={quotations} /> : null}
      <Button
        icon="picture-as-pdf"
        label={uiText('Generar Ficha PDF')}
        onPress={() => print(project, quotations, measurementPreferences)}
      />
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="edit"
          label={t('common.edit')}
          onPress={() => router.push({ pathname: '/project-survey', params: { id } })}
          className="flex-1"
        />
        <Button
          kind="success"
          icon="description"
          label={t('document.quote')}
          onPress={() => router.push({ pathname: '/project-openings', params: { id } })}
          className="flex-1"
        />
      </View>
    </ScrollPage>
  );
}

/**
 * The fallbacks use || rather than ??, since an empty text has to give way too. A client with
 * neither name nor phone reads "Sin cliente · Sin teléfono", and a missing visit date or
 * technician becomes a dash.
 */
function ProjectFacts({ project }: { project: Project }) {
  const { title, status, client, survey } = project;
  return (
    <SectionCard>
      <View className="gap-1">
        <AppText look="title" role="heading">
          {title}
        </AppText>
        <AppText look="label" tone="primary">
          {PROJECT_STATUS_LABELS[status]}
        </AppText>
        <AppText>{`${client.nombre || uiText('Sin cliente')} · ${client.telefono || uiText('Sin teléfono')}`}</AppText>
        <AppText>{client.direccion || uiText('Sin dirección')}</AppText>
        <AppText tone="muted">
          {`Visita: ${survey.visitDate || '—'}${uiText(' · Responsable: ')}${survey.technician || '—'}`}
        </AppText>
      </View>
    </SectionCard>
  );
}

/**
 * The caller leaves this card out when the list is empty, so there is no text for that case. A
 * quotation with three pieces and no status ends in "3 partida(s) · " and the word for pending.
 */
function LinkedQuotations({ quotations }: { quotations: readonly Quotation[] }) {
  const { t } = useLocalization();
  return (
    <SectionCard title={t('dashboard.quotes')}>
      {quotations.map(({ id, fecha, piezas, status }) => (
        <AppText key={id}>
          {`${fecha} · ${piezas.length}${uiText(' partida(s) · ')}${status || t('project.pending')}`}
        </AppText>
      ))}
    </SectionCard>
  );
}

/**
 * The parameters are taken from the generator's own, so a change to its signature shows up as a
 * type error where the button calls this. The button doesn't wait for the promise, which is why
 * errors are handled here and not passed on.
 */
async function print(...sheet: Parameters<typeof generateProjectSheetPdf>): Promise<void> {
  try {
    // Without the await, a rejection would get past the catch and the user would see nothing.
    await generateProjectSheetPdf(...sheet);
  } catch (error) {
    console.error('Could not print the project sheet:', error);
    alerts.show(uiText('Error al generar PDF'), messageOf(error, uiText('Intenta de nuevo.')));
  }
}
