import { useRouter, type Href } from 'expo-router';
import { useCallback, useMemo, useRef } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useBackButton } from '@/components/ui/use-back-button';
import { useGoBack } from '@/components/ui/use-go-back';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { createProjectOpening } from '@/lib/projects/new-project';
import { persistProjectPhoto } from '@/lib/projects/project-photos';
import { openingIdsInQuotations } from '@/lib/projects/quoting-progress';
import type { Project, ProjectOpening } from '@/lib/projects/types';
import { isStored } from '../is-stored';
import type { ShownProject } from '../project-page';
import { choosePhoto, type PhotoSource } from './choose-photo';
import { useWorkingCopy } from './use-working-copy';

/** All that is done on the survey of a project. Its measures were taken on site and can't be typed again at the desk. */
export function useSurvey(shown: ShownProject) {
  const router = useRouter();
  const goBack = useGoBack();
  const { t } = useLocalization();
  const { history } = useApp();
  const { state: quote } = useQuote();
  const { project, change, store, storeChanges, hasUnsaved } = useWorkingCopy(shown);
  const added = useRef<string | null>(null);

  const changeOpenings = useCallback(
    (edit: (openings: ProjectOpening[]) => ProjectOpening[]) =>
      change((held) => ({ ...held, survey: { ...held.survey, openings: edit(held.survey.openings) } })),
    [change],
  );

  /** The same all along: a letter typed in one card draws no other. */
  const openingActions = useMemo(() => {
    const changeOpening = (id: string, edit: (opening: ProjectOpening) => Partial<ProjectOpening>) =>
      changeOpenings((openings) =>
        openings.map((opening) => (opening.id === id ? { ...opening, ...edit(opening) } : opening)),
      );
    const remove = (id: string) => {
      changeOpenings((openings) => openings.filter((opening) => opening.id !== id));
      void store();
    };
    return {
      change: (id: string, fields: Partial<ProjectOpening>) => changeOpening(id, () => fields),
      askToRemove: (id: string) =>
        alerts.show(uiText('Eliminar hueco'), uiText('Se eliminarán sus medidas, notas y referencias fotográficas.'), [
          { text: t('common.cancel'), style: 'cancel' },
          { text: t('common.delete'), style: 'destructive', onPress: () => remove(id) },
        ]),
      addPhoto: async (id: string, source: PhotoSource) => {
        // Android may end the app while the camera is in front.
        const saved = await storeChanges();
        if (!saved) return;
        await isStored(async () => {
          const photo = await choosePhoto(source);
          if (!photo) return;
          const uri = await persistProjectPhoto(photo, saved.id);
          changeOpening(id, ({ photoUris }) => ({ photoUris: [...photoUris, uri] }));
        });
      },
      removePhoto: (id: string, position: number) =>
        changeOpening(id, ({ photoUris }) => ({ photoUris: photoUris.filter((_, index) => index !== position) })),
    };
  }, [t, changeOpenings, store, storeChanges]);

  const askToLeave = (): boolean => {
    if (!hasUnsaved()) return false;
    const saveAndLeave = async () => {
      if (await storeChanges()) goBack();
    };
    alerts.show(
      uiText('Cambios sin guardar'),
      uiText('Si sales sin guardar, se perderá lo que cambiaste en este levantamiento.'),
      [
        { text: uiText('Seguir aquí'), style: 'cancel' },
        { text: uiText('Salir sin guardar'), style: 'destructive', onPress: goBack },
        { text: uiText('Guardar y salir'), onPress: () => void saveAndLeave() },
      ],
    );
    return true;
  };
  useBackButton(askToLeave);

  return {
    project,
    change,
    openingActions,
    /** Whether an opening was just added, and not yet brought into sight: says so once. */
    takeAdded: (id: string): boolean => {
      const isAdded = added.current === id;
      if (isAdded) added.current = null;
      return isAdded;
    },
    addOpening: () => {
      const opening = createProjectOpening(project, openingIdsInQuotations(quote, history));
      added.current = opening.id;
      changeOpenings((openings) => [...openings, opening]);
    },
    save: async () => {
      if (!(await store())) return;
      alerts.show(uiText('Levantamiento guardado'), uiText('La Ficha de Proyecto quedó actualizada.'));
    },
    /** The screens that it leads to read the stored project. */
    goOn: async (route: Href) => {
      if (await storeChanges()) router.push(route);
    },
    askToLeave,
  };
}

export type OpeningActions = ReturnType<typeof useSurvey>['openingActions'];
export type ChangeProject = (change: (project: Project) => Project) => void;
