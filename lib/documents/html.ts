/** Markup that is put into a page as it stands, because every value in it is escaped already. */
export class Html {
  constructor(readonly text: string) {}

  toString() {
    return this.text;
  }
}

/** What a template takes: finished markup, text to be escaped, a list of both, or nothing. */
export type HtmlValue = Html | string | number | null | undefined | false | readonly HtmlValue[];

/**
 * Builds HTML and SVG: html`<b title="${name}">${name}</b>`. Values are escaped, in attributes too; attributes need
 * their double quotes. Only `Html` goes in as markup, so that no stored record can pass for it.
 */
export function html(markup: TemplateStringsArray, ...values: HtmlValue[]): Html {
  let text = markup[0] ?? '';
  values.forEach((value, index) => {
    text += textOf(value) + (markup[index + 1] ?? '');
  });
  return new Html(text);
}

function textOf(value: HtmlValue): string {
  if (value instanceof Html) return value.text;
  if (value === null || value === undefined || value === false) return '';
  if (Array.isArray(value)) return value.map(textOf).join('');
  return esc(String(value));
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** The text as it must stand in markup. Templates do it by themselves. */
export function esc(text: string): string {
  return text.replace(/[&<>"]/g, (character) => ENTITIES[character] ?? character);
}
