import { enCatalog } from './catalogs/en';
import { esCatalog, type Catalog } from './catalogs/es';
import { hiCatalog } from './catalogs/hi';
import { ptBRCatalog } from './catalogs/pt-BR';
import { zhHansCatalog } from './catalogs/zh-Hans';
import type { AppLanguage, Translator } from './types';

const CATALOG_OF: Record<AppLanguage, Catalog> = {
  es: esCatalog,
  en: enCatalog,
  'pt-BR': ptBRCatalog,
  hi: hiCatalog,
  'zh-Hans': zhHansCatalog,
};

export const SUPPORTED_LANGUAGES: readonly AppLanguage[] = Object.keys(CATALOG_OF) as AppLanguage[];

/** Maps, so that no text ever finds what every object inherits. */
const CATALOGS: ReadonlyMap<string, ReadonlyMap<string, string>> = new Map(
  Object.entries(CATALOG_OF).map(([language, catalog]) => [language, new Map(Object.entries(catalog))]),
);

export function isAppLanguage(value: unknown): value is AppLanguage {
  return SUPPORTED_LANGUAGES.some((language) => language === value);
}

/**
 * The text of a catalog key. A language without the key falls back to Spanish, a key that nobody knows to itself;
 * a placeholder whose parameter is missing stays visible with its braces.
 */
export function translate(language: string, key: string, parameters: Record<string, unknown> = {}): string {
  const text = CATALOGS.get(language)?.get(key) ?? CATALOGS.get('es')?.get(key) ?? key;
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    Object.hasOwn(parameters, name) && parameters[name] !== undefined ? String(parameters[name]) : placeholder,
  );
}

export function createTranslator(language: string): Translator {
  return (key, parameters) => translate(language, key, parameters);
}
