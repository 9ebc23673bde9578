/*
 * Lists the projects in a virtualised list whose head scrolls along with the cards. The projects
 * come in as a prop, while loading, opening and deleting come from the projects hook and the saved
 * quotations from the app's history. Pulling down and the refresh button in the head run the same
 * load and show the same loading flag.
 */
import { FlatList, RefreshControl, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { FigureTile } from '@/components/ui/figure-tile';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { RefreshButton } from '@/components/ui/refresh-button';
import { useColors } from '@/components/ui/use-colors';
import { buildProjectsBackupDocument } from '@/lib/documents/backups/projects-backup';
import { uiText } from '@/lib/localization/ui-text';
import { quotationsForProject } from '@/lib/projects/quoted-openings';
import type { Project } from '@/lib/projects/types';
import { ProjectCard } from './project-card';
import type { Projects } from './use-projects';

interface ProjectListProps {
  /**
   * Never null here, unlike the hook's own projects: the caller has to deal with the time before
   * the first successful read.
   */
  projects: readonly Project[];
  list: Projects;
}

export function ProjectList({ projects, list }: ProjectListProps) {
  // Quotations are counted from the history for each row, not stored with the project. As
  // renderItem is a new function on every render, a changed history reaches the rows although the
  // projects stay the same; the memo in ProjectCard then spares those whose count didn't change.
  const { history } = useApp();
  const { primary } = useColors();
  // Added to the padding under the last card, so that it can scroll clear of the system's bar: an
  // inset of 34 gives 58.
  const { bottom } = useSafeAreaInsets();
  const { loading, load, openSurvey, handleDelete } = list;
  return (
    <FlatList
      data={projects}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ProjectCard
          project={item}
          quotations={quotationsForProject(item.id, history).length}
          onOpen={openSurvey}
          onDelete={handleDelete}
        />
      )}
      ListHeaderComponent={<ListHead projects={projects} list={list} />}
      ListEmptyComponent={
        <View className="rounded-2xl border border-dashed border-border">
          <EmptyState
            icon="assignment"
            title={uiText('Sin proyectos')}
            text={uiText('Crea un proyecto para registrar el levantamiento y generar su ficha técnica sin costos.')}
          />
        </View>
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24, gap: 12 }}
      refreshControl={<RefreshControl refreshing={loading} onRefresh={load} colors={[primary]} />}
      {...keyboardScrolling}
    />
  );
}

/**
 * Takes the same props as the list and reads the history itself, since the backup holds both
 * projects and quotations.
 */
function ListHead({ projects, list }: ProjectListProps) {
  const { t } = useLocalization();
  const { history } = useApp();
  // Counts the openings as entries of the surveys, without their quantities: surveys with 3, 0 and
  // 2 openings give 5, even if one of them stands for several equal pieces. Starting from 0 keeps
  // an empty list valid.
  const openings = projects.reduce((sum, { survey }) => sum + survey.openings.length, 0);
  return (
    <View className="gap-3">
      <View className="flex-row gap-3">
        <FigureTile value={String(projects.length)} label={t('dashboard.projects')} />
        <FigureTile value={String(openings)} label={uiText('Huecos medidos')} />
      </View>
      <Button icon="add" label={t('project.new')} onPress={list.dialog.open} />
      <OperationalBackupButton
        document={() => buildProjectsBackupDocument(projects, history)}
        fileLabel="Proyectos_y_Levantamientos"
        subtitle="Proyectos, huecos medidos y cotizaciones"
      />
      <RefreshButton refreshing={list.loading} onRefresh={list.load} />
    </View>
  );
}
