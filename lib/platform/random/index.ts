/*
 * Passes on expo-crypto's functions unwrapped, as the device's random source.
 */
import { getRandomBytes, randomUUID } from 'expo-crypto';
import type { RandomSource } from './types';

export const randomSource = { uuid: randomUUID, bytes: getRandomBytes } satisfies RandomSource;
