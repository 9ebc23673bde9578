/*
 * The version that the installed app reports wins; the configured one only stands in when that is
 * null.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { configured } from './config';
import type { BuildInfo } from './types';

export const buildInfo = {
  ...configured,
  version: nativeApplicationVersion ?? configured.version,
  installedVersionCode: nativeBuildVersion,
} satisfies BuildInfo;
