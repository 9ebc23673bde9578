/*
 * Builds the actions that the opening cards call, as edits of the project's list of openings made
 * through the survey's change. Typing changes the working copy alone, while removing an opening
 * also stores it at once. Adding a photo first stores what is unsaved, then picks, copies the
 * photo into the project, and adds its uri. Beside the project, a set remembers which sides hold
 * text that can't be read, so that saving and leaving can warn of them.
 */
import { useMemo, useState } from 'react';
import { choosePhoto, takeLostPhoto, type PhotoSource } from '@/components/ui/choose-photo';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { uiText } from '@/lib/localization/ui-text';
import { persistProjectPhoto } from '@/lib/projects/project-photos';
import type { ProjectOpening } from '@/lib/projects/types';
import { isStored } from '../is-stored';
import type { Survey } from './use-stored-survey';

/**
 * The one list of sides: the Side type, the clearing on removal and the check for unread measures
 * follow from it.
 */
const SIDES = ['widthCm', 'heightCm'] as const;
type Side = (typeof SIDES)[number];

/**
 * Shared by choosing a photo and by recovering a lost one, so both use the same quality.
 */
const PHOTO = { quality: 0.72 };

/**
 * Must give the same text when a photo is asked for and when a lost one is looked up: for project
 * p1 both use "survey:p1".
 */
const placeOf = (projectId: string) => `survey:${projectId}`;

/** What the card of an opening does. The same all along: a letter typed in one card draws no other. */
export function useOpeningActions({ change, prepareChange, store, storeChanges }: Survey) {
  const askFirst = useAskFirst();
  /** The measures whose text gives no length: stored they are missing, though something stands in their fields. */
  const [unread] = useState(() => new Set<string>());
  // The actions stay the same object while the dependencies do. A new one would redraw the cards
  // and make the survey look for a lost photo again.
  return useMemo(() => {
    const changeOpenings = (edit: (openings: ProjectOpening[]) => ProjectOpening[]) =>
      change((project) => ({ ...project, survey: { ...project.survey, openings: edit(project.survey.openings) } }));
    // Openings with another id are handed on as the same objects, which lets their cards skip
    // drawing. An id that is gone matches nothing, so a photo that arrives after its opening was
    // removed changes no opening.
    const changeOpening = (id: string, edit: (opening: ProjectOpening) => Partial<ProjectOpening>) =>
      changeOpenings((openings) =>
        openings.map((opening) => (opening.id === id ? { ...opening, ...edit(opening) } : opening)),
      );
    const remove = (id: string) => {
      // The next opening may get its id.
      for (const side of SIDES) unread.delete(`${id} ${side}`);
      changeOpenings((openings) => openings.filter((opening) => opening.id !== id));
      void store();
    };
    // The photo is persisted first and its new uri added after. If persisting fails, the opening
    // keeps its photos as they were.
    const keepPhoto = async (projectId: string, id: string, photo: string) => {
      const uri = await persistProjectPhoto(photo, projectId);
      changeOpening(id, ({ photoUris }) => ({ photoUris: [...photoUris, uri] }));
    };
    return {
      add: (added: ProjectOpening) => changeOpenings((openings) => [...openings, added]),
      change: (id: string, fields: Partial<ProjectOpening>) => changeOpening(id, () => fields),
      measure: (id: string, side: Side, length: number | null, typed: string) => {
        // Typing "abc" as a width gives null with text, so the side is marked. Clearing the field
        // gives null with blank text, which removes the mark: a missing measure is allowed.
        if (length === null && typed.trim() !== '') unread.add(`${id} ${side}`);
        else unread.delete(`${id} ${side}`);
        // The length is written even when it is null, so an unreadable text replaces the earlier
        // measure and doesn't leave an old number behind.
        changeOpening(id, () => ({ [side]: length }));
      },
      hasUnreadMeasure: ({ id }: ProjectOpening) => SIDES.some((side) => unread.has(`${id} ${side}`)),
      askToRemove: (id: string) =>
        askFirst({
          title: uiText('Eliminar hueco'),
          message: uiText('Se eliminarán sus medidas, notas y referencias fotográficas.'),
          onAgree: () => remove(id),
        }),
      addPhoto: async (projectId: string, id: string, source: PhotoSource) => {
        // Android may end the app while the camera is in front.
        if (!(await storeChanges())) return;
        // The target travels with the request, so that a photo lost with the app can later be
        // matched to its project and opening.
        const addChosen = async () => {
          const photo = await choosePhoto(source, {
            ...PHOTO,
            target: { place: placeOf(projectId), item: id },
            whyCamera: uiText('Activa el permiso de cámara para tomar fotografías del levantamiento.'),
          });
          if (photo) await keepPhoto(projectId, id, photo);
        };
        await isStored(() => prepareChange(addChosen));
      },
      addLostPhoto: async (projectId: string) => {
        await isStored(async () => {
          const lost = await takeLostPhoto(placeOf(projectId), PHOTO);
          // The item is the opening's id that addPhoto gave as the target.
          if (lost) await prepareChange(() => keepPhoto(projectId, lost.item, lost.photo));
        });
      },
      // Goes by position and not by uri, so of two equal uris just the chosen one goes.
      removePhoto: (id: string, position: number) =>
        changeOpening(id, ({ photoUris }) => ({ photoUris: photoUris.filter((_, index) => index !== position) })),
    };
  }, [askFirst, change, prepareChange, store, storeChanges, unread]);
}

export type OpeningActions = ReturnType<typeof useOpeningActions>;
