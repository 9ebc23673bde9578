import type { BuildInfo } from './types';

/** A test writes the values that its case needs. */
export const buildInfo: { -readonly [Name in keyof BuildInfo]: BuildInfo[Name] } = {
  version: '1.0.0',
  versionCode: 1,
  extras: {},
};
