import { afterEach, expect, test } from 'vitest';
import { buildInfo } from '@/lib/platform/build-info/index.memory';
import { publicSite } from './public-site';

afterEach(() => {
  buildInfo.extras = {};
});

// The account server's address may end with a slash: "//privacidad" is no page of the site.
test.each([
  [{ apiBaseUrl: 'https://servidor.mx/' }, 'https://servidor.mx'],
  [{ apiBaseUrl: 'https://servidor.mx', publicSite: 'https://sitio.mx/' }, 'https://sitio.mx'],
  [{ apiBaseUrl: '' }, null],
  [{}, null],
])('%o presents the product at %s', (extras, site) => {
  buildInfo.extras = extras;
  expect(publicSite()).toBe(site);
});
