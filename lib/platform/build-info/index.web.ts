import Constants from 'expo-constants';
import type { BuildInfo } from './types';

export const buildInfo = {
  version: Constants.expoConfig?.version ?? null,
  versionCode: null,
  extras: Constants.expoConfig?.extra ?? {},
} satisfies BuildInfo;
