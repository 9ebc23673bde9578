const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { withNativeWind } = require('nativewind/metro');

const { version, extra } = getConfig(__dirname).exp;

module.exports = withNativeWind(
  {
    ...getDefaultConfig(__dirname),
    // The browser's bundle holds the settings of the build, and would take those of an earlier build from the cache.
    cacheVersion: JSON.stringify([version, { ...extra, router: null }]),
  },
  {
    input: './global.css',
    // Without it a rem is 14 on Android and 16 in the browser, and touch areas shrink below 48 points there.
    inlineRem: 16,
    // Its types are named in env.d.ts.
    disableTypeScriptGeneration: true,
  },
);
