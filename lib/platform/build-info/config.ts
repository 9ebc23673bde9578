import Constants from 'expo-constants';

const config = Constants.expoConfig;

/** What the app's configuration said when it was built; the same on a device and in the browser. */
export const configured = {
  version: config?.version ?? null,
  configuredVersionCode: config?.extra?.versionCode,
  scheme: [config?.scheme].flat()[0] ?? null,
  extras: config?.extra ?? {},
};
