import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import type { BuildInfo } from './types';

const config = Constants.expoConfig;
const installedCode = Number.parseInt(nativeBuildVersion ?? '', 10);

export const buildInfo = {
  version: nativeApplicationVersion ?? config?.version ?? null,
  versionCode: Number.isNaN(installedCode) ? (config?.android?.versionCode ?? null) : installedCode,
  extras: config?.extra ?? {},
} satisfies BuildInfo;
