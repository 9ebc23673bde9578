import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const NOT_THE_APP = /^(__tests__|test|androidTest|node_modules|apple|ios)$/;

/** Paths of all files below a folder whose name has the ending; none when there is no such folder. */
export function filesBelow(folder: string, ending: RegExp): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return NOT_THE_APP.test(entry.name) ? [] : filesBelow(path, ending);
    return ending.test(entry.name) ? [path] : [];
  });
}

export const textOf = (path: string) => readFileSync(path, 'utf8');
