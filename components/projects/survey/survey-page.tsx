import { useRef } from 'react';
import { View, type LayoutChangeEvent, type ScrollView } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ScrollPage } from '@/components/ui/scroll-page';
import { uiText } from '@/lib/localization/ui-text';
import type { ShownProject } from '../project-page';
import { ProjectHeading } from './project-heading';
import { ProjectFields } from './project-fields';
import { SurveyOpening } from './survey-opening';
import { useSurvey } from './use-survey';

/** Where a visit on site is written down: the project, and every opening with its measures, notes and photos. */
export function SurveyPage(shown: ShownProject) {
  const { t } = useLocalization();
  const page = useRef<ScrollView>(null);
  const { project, change, openingActions, takeAdded, addOpening, save, goOn, askToLeave } = useSurvey(shown);
  const { id, survey, client } = project;

  /** A new card is taller than the screen: its first fields must be in sight, not the page's end. */
  const showAdded = (openingId: string, { nativeEvent }: LayoutChangeEvent) => {
    if (takeAdded(openingId)) page.current?.scrollTo({ y: nativeEvent.layout.y - 8, animated: true });
  };

  return (
    <ScrollPage title={t('dashboard.survey')} onBack={askToLeave} scrollRef={page}>
      <ProjectHeading id={id} title={project.title} status={project.status} change={change} />
      <ProjectFields
        title={project.title}
        client={client}
        technician={survey.technician}
        visitDate={survey.visitDate}
        generalNotes={survey.generalNotes}
        change={change}
      />
      <View className="flex-row items-center justify-between gap-3">
        <AppText look="title" role="heading" className="shrink">
          {`${t('project.openings')} (${survey.openings.length})`}
        </AppText>
        {/* A new button for each opening: a double tap adds one, as its second tap is then on another button. */}
        <Button key={survey.openings.length} icon="add" label={t('common.add')} onPress={addOpening} />
      </View>
      {survey.openings.map((opening, index) => (
        <View key={opening.id} onLayout={(event) => showAdded(opening.id, event)}>
          <SurveyOpening projectId={id} opening={opening} number={index + 1} actions={openingActions} />
        </View>
      ))}
      {/* Whoever has measured one opening goes on to the next: by then the heading's button is many screens above. */}
      {survey.openings.length > 0 ? (
        <Button
          key={`add-${survey.openings.length}`}
          kind="secondary"
          icon="add"
          label={t('common.add')}
          onPress={addOpening}
        />
      ) : null}
      <Button icon="save" label={t('common.save')} onPress={save} />
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="assignment"
          label={uiText('Ficha sin costos')}
          onPress={() => goOn({ pathname: '/project-sheet', params: { id } })}
          className="flex-1"
        />
        <Button
          kind="success"
          icon="description"
          label={uiText('Cotizar aberturas')}
          onPress={() => goOn({ pathname: '/project-openings', params: { id } })}
          className="flex-1"
        />
      </View>
    </ScrollPage>
  );
}
