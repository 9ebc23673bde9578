import { useRouter, type Href } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useBackButton } from '@/components/ui/use-back-button';
import { useGoBack } from '@/components/ui/use-go-back';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { createProjectOpening } from '@/lib/projects/new-project';
import { openingIdsInQuotations } from '@/lib/projects/quoting-progress';
import type { ProjectOpening } from '@/lib/projects/types';
import { joined } from '@/lib/records/joined';
import type { ShownProject } from '../project-page';
import { useOpeningActions } from './use-opening-actions';
import { useStoredSurvey } from './use-stored-survey';

/** All that is done on the survey of a project. Its measures were taken on site and can't be typed again at the desk. */
export function useSurvey(shown: ShownProject) {
  const router = useRouter();
  const goBack = useGoBack();
  const { history } = useApp();
  const { state: quote } = useQuote();
  const survey = useStoredSurvey(shown);
  const { project, change, hasUnsaved, store, storeChanges, dropDraft } = survey;
  const openingActions = useOpeningActions(survey);
  const added = useRef<string | null>(null);
  const { addLostPhoto } = openingActions;
  useEffect(() => void addLostPhoto(project.id), [addLostPhoto, project.id]);

  const unreadOpenings = () =>
    project.survey.openings.flatMap((opening, index) =>
      openingActions.hasUnreadMeasure(opening) ? [nameOf(opening, index + 1)] : [],
    );
  /** Gives whether there was something to tell: the user then stays, as the measure is nowhere but in its field. */
  const tellUnreadMeasures = (): boolean => {
    const openings = unreadOpenings();
    if (openings.length === 0) return false;
    alerts.show(
      uiText('Medida por corregir'),
      `${uiText('Lo demás quedó guardado. No se pudo leer el ancho o el alto de: ')}${openings.join(', ')}`,
    );
    return true;
  };

  const saveAndLeave = async () => {
    if ((await storeChanges()) && !tellUnreadMeasures()) goBack();
  };
  const leaveUnsaved = async () => {
    if (await dropDraft()) goBack();
  };
  /** For both back buttons: gives true when it asked. */
  const askToLeave = (): boolean => {
    if (!hasUnsaved() && unreadOpenings().length === 0) return false;
    alerts.show(
      uiText('Cambios sin guardar'),
      uiText('Si sales sin guardar, se perderá lo que cambiaste en este levantamiento.'),
      [
        { text: uiText('Seguir aquí'), style: 'cancel' },
        { text: uiText('Salir sin guardar'), style: 'destructive', onPress: () => void leaveUnsaved() },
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
    addOpening: () => {
      const opening = createProjectOpening(project, openingIdsInQuotations(quote, history));
      added.current = opening.id;
      openingActions.add(opening);
    },
    /** Whether an opening was just added, and not yet brought into sight: says so once. */
    takeAdded: (id: string): boolean => {
      const isAdded = added.current === id;
      if (isAdded) added.current = null;
      return isAdded;
    },
    save: async () => {
      if (!(await store()) || tellUnreadMeasures()) return;
      alerts.show(uiText('Levantamiento guardado'), uiText('La Ficha de Proyecto quedó actualizada.'));
    },
    /** The screens that it leads to read the stored project. */
    goOn: async (route: Href) => {
      if ((await storeChanges()) && !tellUnreadMeasures()) router.push(route);
    },
    askToLeave,
  };
}

/** As its card is headed, and as the user calls it. */
const nameOf = ({ label }: ProjectOpening, number: number): string => joined([...new Set([`Hueco ${number}`, label])]);
