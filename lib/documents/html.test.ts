import { expect, test } from 'vitest';
import { html } from './html';

// Imported quotations hold any text, also where the app itself writes numbers or ids.
test('values are text, in attributes and lists too; only finished markup is markup', () => {
  const name = '"><script>&\'';
  const forged = { text: '<i>' } as unknown as string;
  const bold = html`<b>${3}</b>`;
  expect(String(html`<p id="${name}">${[name, bold]}${forged}${null}${false}${0}</p>`)).toBe(
    `<p id="&quot;&gt;&lt;script&gt;&amp;'">&quot;&gt;&lt;script&gt;&amp;'<b>3</b>[object Object]0</p>`,
  );
});
