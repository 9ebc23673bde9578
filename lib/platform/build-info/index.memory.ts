import type { BuildInfo } from './types';

/** A test writes the values that its case needs. */
export const buildInfo: { -readonly [Name in keyof BuildInfo]: BuildInfo[Name] } = {
  version: '1.0.0',
  installedVersionCode: '1',
  configuredVersionCode: 1,
  scheme: 'workshop',
  extras: {},
};
