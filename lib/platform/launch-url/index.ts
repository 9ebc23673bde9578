/*
 * Passes on the address that expo-linking gives for the start.
 */
import { getInitialURL } from 'expo-linking';
import type { LaunchUrl } from './types';

export const launchUrl = { get: getInitialURL } satisfies LaunchUrl;
