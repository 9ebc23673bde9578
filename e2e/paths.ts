import { readdirSync } from 'node:fs';

/** Every path that the app has a screen for. */
export const paths = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.includes('_layout') && !file.startsWith('(tabs)'))
  .map((file) => `/${file.replaceAll('\\', '/').replace(/(\/?index)?\.tsx$/, '')}`);
