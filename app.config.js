/** The app itself is app.json. A test or a bench exports the same project with another folder of routes. */
module.exports = ({ config }) => {
  const routes = process.env.ROUTES_FOLDER;
  return routes ? { ...config, extra: { ...config.extra, router: { root: routes } } } : config;
};
