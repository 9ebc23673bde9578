/*
 * Has Expo work out the Android manifest of the app and reads it from the JSON answer, then checks
 * its backup attributes and its camera features.
 */
import { execFileSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { root } from './setup.mjs';

type Element = Record<string, { $: Record<string, string> }[]>;

test('a new phone gets the data of the old one, and the app needs no camera', () => {
  const command = ['expo', 'config', '--type', 'introspect', '--json'];
  // On Windows npx is a command script, which Node starts only through a shell.
  const answer = execFileSync('npx', command, { cwd: root, encoding: 'utf8', shell: process.platform === 'win32' });
  const manifest: Element = JSON.parse(answer)._internal.modResults.android.manifest.manifest;
  // Rules for the transfer would leave out the files in which records and photos are.
  const application = manifest.application?.[0]?.$ ?? {};
  expect(Object.keys(application).filter((name) => /dataExtractionRules|fullBackupContent/.test(name))).toEqual([]);
  expect(application['android:allowBackup']).toBe('false');
  // The whole list is compared in its order, so a third feature fails the test too.
  expect(manifest['uses-feature']?.map(({ $ }) => [$['android:name'], $['android:required']])).toEqual([
    ['android.hardware.camera', 'false'],
    ['android.hardware.camera.autofocus', 'false'],
  ]);
}, 30_000);
