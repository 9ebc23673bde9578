import { clock } from '@/lib/platform/clock';
import { PROJECT_SCHEMA_VERSION, type OpeningReference, type Project } from './types';

/** What a quotation takes along of an opening; null when the project has no such opening. */
export function createOpeningReference(
  { id: projectId, title, client, survey }: Project,
  openingId: string,
  now = clock.now(),
): OpeningReference | null {
  const opening = survey.openings.find(({ id }) => id === openingId);
  if (!opening) return null;
  const { id: _id, photoUris, ...measured } = opening;
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    capturedAt: now.toISOString(),
    projectId,
    projectTitle: title,
    openingId,
    ...measured,
    photoUris: [...photoUris],
    visitDate: survey.visitDate,
    technician: survey.technician,
    generalNotes: survey.generalNotes,
    client: { ...client },
  };
}
