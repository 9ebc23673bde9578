const { readFileSync } = require('node:fs');
const { withAndroidManifest } = require('expo/config-plugins');

/**
 * The app itself is app.json. A test or a bench exports the same project with another folder of routes, or with other
 * settings of the build: BUILD_SETTINGS names a JSON file whose values stand over those of `extra`.
 */
module.exports = ({ config }) => {
  const { ROUTES_FOLDER: routes, BUILD_SETTINGS: settings } = process.env;
  const extra = {
    ...config.extra,
    // The browser's app gets no `android` part, and the server asks both for it.
    versionCode: config.android.versionCode,
    ...(settings && JSON.parse(readFileSync(settings, 'utf8'))),
    ...(routes && { router: { root: routes } }),
  };
  return withAndroidManifest({ ...config, extra }, withoutNeedOfCamera);
};

/** The permission for the camera alone would hide the app in the store from devices that have none. */
function withoutNeedOfCamera(config) {
  const { manifest } = config.modResults;
  const names = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
  // An earlier build of the native project has them already.
  const others = (manifest['uses-feature'] ?? []).filter(({ $ }) => !names.includes($['android:name']));
  const optional = names.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' } }));
  manifest['uses-feature'] = [...others, ...optional];
  return config;
}
