/*
 * Gives the configured values as they are, with no installed version code.
 */
import { configured } from './config';
import type { BuildInfo } from './types';

export const buildInfo = { ...configured, installedVersionCode: null } satisfies BuildInfo;
