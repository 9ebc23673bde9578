const { getDefaultConfig } = require('expo/metro-config');
const { withNativeWind } = require('nativewind/metro');

module.exports = withNativeWind(getDefaultConfig(__dirname), {
  input: './global.css',
  // Without it a rem is 14 on Android and 16 in the browser, and touch areas shrink below 48 points there.
  inlineRem: 16,
  // Its types are named in env.d.ts.
  disableTypeScriptGeneration: true,
});
