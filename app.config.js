const { readFileSync } = require('node:fs');

/**
 * The app itself is app.json. A test or a bench exports the same project with another folder of routes, or with other
 * settings of the build: BUILD_SETTINGS names a JSON file whose values stand over those of `extra`.
 */
module.exports = ({ config }) => {
  const { ROUTES_FOLDER: routes, BUILD_SETTINGS: settings } = process.env;
  const extra = {
    ...config.extra,
    ...(settings && JSON.parse(readFileSync(settings, 'utf8'))),
    ...(routes && { router: { root: routes } }),
  };
  return { ...config, extra };
};
