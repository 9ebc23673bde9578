import type { Project } from './types';

/** The projects of this device, newest change first. None can be made yet. */
export async function loadProjects(): Promise<Project[]> {
  return [];
}
