/*
 * Lists the makers' catalogs line by line, with texts written here and addresses taken from the
 * build's settings. The lists are built once, when the module loads: each entry asks for its links
 * by key, and the key is looked up among the build's addresses. A missing address doesn't remove
 * the link, so whoever shows the lists has to check for an empty one.
 */
import { buildInfo } from '@/lib/platform/build-info';
import { isRecord } from '@/lib/records/is-record';
import { readText } from '@/lib/records/stored-values';

/** A document or page on a maker's own web site. */
export interface OfficialCatalogLink {
  label: string;
  /** Empty when the build names none. */
  url: string;
}

export interface OfficialCatalogGroup {
  /**
   * Also the key, or the start of the keys, under which the addresses of the group are looked up.
   * Renaming one without the other leaves the links empty.
   */
  id: string;
  family: string;
  name: string;
  description: string;
  /**
   * Independent of the family: two families here name the same provider.
   */
  provider: string;
  /**
   * One link or two, depending on whether the line has a single catalog or a commercial and a
   * technical one.
   */
  links: readonly OfficialCatalogLink[];
}

/**
 * Has to stand above the lists. They call link while the module loads, and a const can't be read
 * before its own line has run.
 */
const addresses = buildInfo.extras.officialCatalogs;

/** The key is the one under which the build's settings name the address. */
function link(label: string, key: string): OfficialCatalogLink {
  // The extras have no guaranteed shape, so a build without a record of addresses gives undefined
  // for every key instead of failing.
  const url = isRecord(addresses) ? addresses[key] : undefined;
  return { label, url: readText(url) };
}

/**
 * Still an array, so that groups with one catalog and with two are read the same way.
 */
const onlyCatalog = (key: string) => [link('Abrir catálogo oficial', key)];

/**
 * The suffixes are part of the keys in the build's settings: 'serie-4000' looks up
 * 'serie-4000-comercial' and 'serie-4000-tecnico', and never 'serie-4000' itself.
 */
const bothCatalogs = (key: string) => [
  link('Catálogo comercial', `${key}-comercial`),
  link('Catálogo técnico', `${key}-tecnico`),
];

const CUPRUM = 'Cuprum';
const LINEA_ESPANOLA = 'Línea Española · Extrusiones Metálicas';

/** What the profile makers publish about each standard line. */
export const OFFICIAL_CATALOG_GROUPS: readonly OfficialCatalogGroup[] = [
  {
    id: 'nacional-2',
    family: 'Línea Nacional',
    name: 'Ventana y puerta corrediza · 2 pulgadas',
    description: 'Referencia para corredizas, fijos y apertura de guillotina de 2 pulgadas.',
    provider: CUPRUM,
    links: onlyCatalog('nacional-2'),
  },
  {
    id: 'nacional-3',
    family: 'Línea Nacional',
    name: 'Ventana y puerta corrediza · 3 pulgadas',
    description: 'Referencia para ventanas, puertas corredizas, fijos y diseños compuestos de 3 pulgadas.',
    provider: CUPRUM,
    links: onlyCatalog('nacional-3'),
  },
  {
    id: 'bano',
    family: 'Línea Nacional',
    name: 'Cancel de baño',
    description: 'Referencia de perfiles y soluciones para canceles de baño.',
    provider: CUPRUM,
    links: onlyCatalog('bano'),
  },
  {
    id: 'puerta-ligera',
    family: 'Línea Nacional',
    name: 'Puerta abatible ligera',
    description: 'Referencia para puerta abatible residencial de aluminio de 1.750 pulgadas.',
    provider: CUPRUM,
    links: onlyCatalog('puerta-ligera'),
  },
  {
    id: 'serie-4600',
    family: 'Línea Española',
    name: 'Serie 4600',
    description: 'Sistema corredizo que ERP ofrece con todas las hojas corredizas.',
    provider: LINEA_ESPANOLA,
    links: onlyCatalog('serie-4600'),
  },
  {
    id: 'serie-3500',
    family: 'Línea Española',
    name: 'Serie 3500',
    description: 'Sistema corredizo y fijo tubular de 2, 3 o 4 hojas.',
    provider: LINEA_ESPANOLA,
    links: onlyCatalog('serie-3500'),
  },
  {
    id: 'serie-1400',
    family: 'Línea Española',
    name: 'Serie 1400',
    description: 'Sistema abatible para ventanas y puertas de una o dos hojas.',
    provider: LINEA_ESPANOLA,
    links: onlyCatalog('serie-1400'),
  },
  {
    id: 'serie-4000',
    family: 'Línea Española',
    name: 'Serie 4000',
    description: 'Sistema oscilobatiente para ventanas y puertas.',
    provider: LINEA_ESPANOLA,
    links: bothCatalogs('serie-4000'),
  },
  {
    id: 'serie-8500',
    family: 'Línea Española',
    name: 'Serie 8500',
    description: 'Sistema corredizo pesado de 2, 3, 4 o 6 hojas.',
    provider: LINEA_ESPANOLA,
    links: bothCatalogs('serie-8500'),
  },
  {
    id: 'serie-50',
    family: 'Línea Zodedivu',
    name: 'Serie 50',
    description: 'Puerta abatible residencial de una hoja.',
    provider: CUPRUM,
    links: onlyCatalog('serie-50'),
  },
  {
    id: 'serie-80',
    family: 'Línea Zodedivu',
    name: 'Serie 80 Premium',
    description: 'Sistema corredizo premium de 2, 3 o 4 hojas.',
    provider: CUPRUM,
    links: onlyCatalog('serie-80'),
  },
];

/** The makers' indexes, for other families and newer editions. */
export const OFFICIAL_CATALOG_LIBRARIES: readonly OfficialCatalogLink[] = [
  link('Biblioteca oficial Cuprum', 'biblioteca-cuprum'),
  link('Documentación técnica Línea Española', 'biblioteca-linea-espanola'),
];

/**
 * Stands in for a group: custom lines have no entry in the list above, as their profiles come from
 * the user.
 */
export const OFFICIAL_CATALOG_CUSTOM_LINES_NOTICE =
  'Las Líneas Personalizadas se definen con tus propios perfiles y reglas. Consulta la documentación de tu proveedor de perfiles.';

/**
 * The last sentence promises that every button opens an official outside source, so the addresses
 * given to the build have to be the makers' own.
 */
export const OFFICIAL_CATALOG_DISCLAIMER =
  'TOLVARINESCA no está afiliado, patrocinado ni respaldado por los fabricantes citados. Las marcas, catálogos, diseños, textos e imágenes pertenecen a sus respectivos titulares. Cada botón abre una fuente externa oficial.';
