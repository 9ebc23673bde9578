const tokens = ['primary', 'background', 'surface', 'foreground', 'muted', 'border', 'success', 'warning', 'error'];

/** @type {import('tailwindcss').Config} */
module.exports = {
  // "class", or setting the scheme by hand throws in the browser.
  darkMode: 'class',
  content: ['app', 'components', process.env.ROUTES_FOLDER]
    .filter(Boolean)
    .map((folder) => `./${folder}/**/*.{ts,tsx}`),
  presets: [require('nativewind/preset')],
  theme: {
    extend: {
      // The theme provider sets the nine variables for the active scheme.
      colors: Object.fromEntries(tokens.map((token) => [token, `var(--color-${token})`])),
    },
  },
};
