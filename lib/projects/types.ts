import type { Client } from '@/lib/quote/client';

export const PROJECT_SCHEMA_VERSION = 1;

export type ProjectStatus = 'levantamiento' | 'cotizacion' | 'aprobado' | 'produccion' | 'instalado' | 'cerrado';

/** One measured opening of a site survey. Texts are empty and measures null until they are taken. */
export interface ProjectOpening {
  /** The project's id, "-opening-" and one more than the highest number among its openings. */
  id: string;
  label: string;
  /** Room, entrance or façade. */
  location: string;
  widthCm: number | null;
  heightCm: number | null;
  /** Equal openings, 1 to 1000. */
  quantity: number;
  productHint: string;
  openingHint: string;
  finishNotes: string;
  glassNotes: string;
  gridNotes: string;
  installationNotes: string;
  /** Files of this device; synchronised copies of a project keep the local ones. */
  photoUris: string[];
}

export interface ProjectSurvey {
  /** The day as "2026-03-09". */
  visitDate: string;
  technician: string;
  generalNotes: string;
  /** Photos of the place as a whole. */
  photoUris: string[];
  openings: ProjectOpening[];
}

/** One job for one client. Times are ISO 8601. */
export interface Project {
  schemaVersion: typeof PROJECT_SCHEMA_VERSION;
  id: string;
  createdAt: string;
  /** Of the last save; the list is ordered by it. */
  updatedAt: string;
  title: string;
  /** Set by hand only: neither quotations nor work orders change it. */
  status: ProjectStatus;
  client: Client;
  survey: ProjectSurvey;
}

/**
 * An opening as it was when its quotation began. It travels with the piece, and later edits of the project don't
 * reach it. Whoever hands it on gives a copy with its own photo list and client.
 */
export interface OpeningReference
  extends Omit<ProjectOpening, 'id'>, Pick<ProjectSurvey, 'visitDate' | 'technician' | 'generalNotes'> {
  schemaVersion: typeof PROJECT_SCHEMA_VERSION;
  capturedAt: string;
  projectId: string;
  projectTitle: string;
  openingId: string;
  client: Client;
}
