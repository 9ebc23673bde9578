/*
 * Turns stored lines of the flat form into V2 definitions. The list function settles an id for a
 * line, then the single-line function reads that line's lists one after another and hands the same
 * migration log to the helpers, so that issues and element ids gather in one place. Modulations
 * come after the frame, vertical and additional profiles because they refer to those by id. What
 * stays open is listed in `review.issues`, and the source itself is kept under
 * `legacyCompatibility`.
 */
import { readList, readRecord, readText } from '@/lib/records/stored-values';
import { CUSTOM_LINE_LEGACY_TIMESTAMP, CUSTOM_LINE_SCHEMA_VERSION, CUSTOM_LINES_MAX } from '../definition-shape';
import { deterministicCustomLineId } from '../line-id';
import { type MigrationLog, ownId, repairedIdIssue, startMigrationLog } from '../migration-log';
import type {
  CustomGlassRule,
  CustomLineDefinitionV2,
  CustomLinesEnvelopeV2,
  CustomModulation,
  CustomProfile,
} from '../types';
import {
  ADDITIONAL_PROFILES,
  FRAME_PROFILES,
  LEAF_HORIZONTALS,
  LEAF_VERTICALS,
  createLegacyGlassRule,
  migrateGridProfiles,
  migrateHardware,
  migrateProfiles,
} from './elements';
import { APERTURE_TYPES_V1, choiceOf, LEAF_COUNTS_V1, readNumber } from './values';

/**
 * A line of the earlier form as it is stored now. What the earlier form doesn't say (leaf roles, cut angles, prices by
 * bar) stays open, and an issue names it; the line is still calculated as before.
 */
export function migrateCustomLineV1ToV2(source: unknown, index = 0, rootId?: string): CustomLineDefinitionV2 {
  const line = readRecord(source);
  // A caller that has already settled the id passes it as `rootId`, and it wins over the id inside
  // the source. The log starts from the same id.
  const id = rootId ?? rootIdOf(source, index);
  const log = startMigrationLog(id);
  const name = readText(line.nombre);
  // A blank name is reported but doesn't stop the migration; it is stored as it was read.
  if (!name.trim()) log.report('NAME_MISSING', 'nombre');

  const frame = migrateProfiles(line.perfilesMarco, 'perfilesMarco', FRAME_PROFILES, log);
  const verticals = migrateVerticals(line, log);
  const additional = migrateProfiles(line.perfilesAdicionales, 'perfilesAdicionales', ADDITIONAL_PROFILES, log);
  // An entry that gives no modulation vanishes here, while `position` still counts the stored
  // list, so issue paths point at the original place.
  const modulations = readList(line.modulaciones).flatMap((entry, position) =>
    migrateModulation(entry, position, { frame, verticals, additional }, log),
  );
  // An empty list is reported too, since `some` finds nothing in it.
  if (!modulations.some(({ modulation }) => modulation.active)) log.report('NO_ACTIVE_MODULATION', 'modulaciones');
  const gridProfiles = migrateGridProfiles(line.perfilesCuadricula ?? line.gridProfiles, log);
  const hardware = migrateHardware(line.herrajes, log);

  // Horizontals and glass rules leave their modulations and join the lists of the line. The grid
  // ids are filled in only now, because the grid profiles are read after the modulations.
  return {
    schemaVersion: CUSTOM_LINE_SCHEMA_VERSION,
    id,
    revision: 1,
    name,
    series: readText(line.serie),
    profiles: [...frame, ...verticals, ...additional, ...modulations.flatMap(({ horizontals }) => horizontals)],
    gridProfiles,
    glassRules: modulations.flatMap(({ glassRules }) => glassRules),
    hardware,
    fillDefinitions: [],
    modulations: modulations.map(({ modulation }) => ({ ...modulation, gridProfileIds: idsOf(gridProfiles) })),
    review: { status: 'requires_review', issues: log.issues() },
    legacyCompatibility: {
      calculationMode: 'v1',
      originalApertureType: choiceOf(APERTURE_TYPES_V1, line.tipoApertura) ?? null,
      originalPayloadVersion: 1,
      source,
    },
    createdAt: readTimestamp(line.createdAt),
    updatedAt: readTimestamp(line.updatedAt),
  };
}

/** The earlier list, each line under an id of its own. */
export function migrateCustomLinesV1ToV2(list: unknown): CustomLineDefinitionV2[] {
  const takenIds = new Set<string>();
  return readList(list)
    .slice(0, CUSTOM_LINES_MAX)
    .map((source, index) => {
      // With two lines stored under "a", the first keeps "a" and the second goes on to a derived
      // id. The first one in the list wins.
      const wantedId = rootIdOf(source, index);
      if (!takenIds.has(wantedId)) {
        takenIds.add(wantedId);
        return migrateCustomLineV1ToV2(source, index, wantedId);
      }
      const newId = deterministicCustomLineId('custom-lines', `duplicate-root:${wantedId}`, index, source);
      takenIds.add(newId);
      const line = migrateCustomLineV1ToV2(source, index, newId);
      const message = `El ID raíz legacy duplicado "${wantedId}" se reemplazó de forma determinista.`;
      // The log lives inside the single-line migration, so this issue is added to a copy of the
      // finished review.
      return { ...line, review: { ...line.review, issues: [...line.review.issues, repairedIdIssue('id', message)] } };
    });
}

export function migrateCustomLinesV1ToEnvelopeV2(list: unknown): CustomLinesEnvelopeV2 {
  const lines = migrateCustomLinesV1ToV2(list);
  // An empty list takes the legacy timestamp as its time. Times are compared parsed, not as text:
  // 01:00+02:00 is earlier than 00:00Z of the same day, though it sorts after it.
  const [first = CUSTOM_LINE_LEGACY_TIMESTAMP, ...others] = lines.map(({ updatedAt }) => updatedAt);
  return {
    schemaVersion: CUSTOM_LINE_SCHEMA_VERSION,
    storageRevision: 1,
    updatedAt: others.reduce((latest, time) => (Date.parse(time) > Date.parse(latest) ? time : latest), first),
    lines,
  };
}

const rootIdOf = (source: unknown, index: number): string =>
  ownId(source) ?? deterministicCustomLineId('custom-lines', 'line', index, source);

/** Older records name the list "perfilesHoja". */
function migrateVerticals(line: Record<string, unknown>, log: MigrationLog): CustomProfile[] {
  // Anything but an array under the newer name, even an object, sends the reading to the older
  // one.
  const listPath = Array.isArray(line.perfilesHojaVertical) ? 'perfilesHojaVertical' : 'perfilesHoja';
  const verticals = migrateProfiles(line[listPath], listPath, LEAF_VERTICALS, log);
  if (verticals.length > 0) log.report('LEGACY_PROFILE_SCOPE_AMBIGUOUS', 'perfilesHojaVertical');
  return verticals;
}

interface SharedProfiles {
  frame: CustomProfile[];
  verticals: CustomProfile[];
  additional: CustomProfile[];
}

/**
 * V2 keeps horizontals and glass rules at the level of the line, so they travel beside the
 * modulation that refers to them by id.
 */
interface MigratedModulation {
  modulation: CustomModulation;
  horizontals: CustomProfile[];
  glassRules: CustomGlassRule[];
}

/** One leaf count with the horizontals and panes of its leaves; none for a count that can't be built. */
function migrateModulation(
  entry: unknown,
  position: number,
  shared: SharedProfiles,
  log: MigrationLog,
): MigratedModulation[] {
  const path = `modulaciones[${position}]`;
  const source = readRecord(entry);
  // When `readRecord` hands back something other than the entry, the entry was no record; it is
  // dropped without an issue.
  if (source !== entry) return [];
  // The text "4" matches 4, whereas 5 matches nothing and is reported.
  const leafCount = LEAF_COUNTS_V1.find((count) => count === readNumber(source.hojas));
  if (!leafCount) {
    log.report('INVALID_LEGACY_VALUE', `${path}.hojas`);
    return [];
  }

  const horizontals = migrateProfiles(source.horizontales, `${path}.horizontales`, LEAF_HORIZONTALS, log);
  if (horizontals.length > 0) log.report('LEGACY_PROFILE_SCOPE_AMBIGUOUS', `${path}.horizontales`);
  const glassRules = [
    createLegacyGlassRule('fija', source.vidrioFija, path, log),
    createLegacyGlassRule('corrediza', source.vidrioCorrediza, path, log),
  ];
  log.report('LEGACY_LEAF_ROLES_AMBIGUOUS', `${path}.leafSlots`);
  // Only a stored `true` makes it active; the text "true" doesn't.
  const modulation: CustomModulation = {
    id: log.elementId({ leafCount }, 'modulaciones', position),
    leafCount,
    active: source.activa === true,
    leafSlots: [],
    frameProfileIds: idsOf(shared.frame),
    leafProfileIds: idsOf([...shared.verticals, ...horizontals]),
    additionalProfileIds: idsOf(shared.additional),
    gridProfileIds: [],
    glassRuleIds: idsOf(glassRules),
  };
  return [{ modulation, horizontals, glassRules }];
}

const idsOf = (elements: readonly { id: string }[]): string[] => elements.map(({ id }) => id);

/**
 * A readable time keeps its own text. Others get a fixed stamp and not the clock, so migrating
 * again gives the same time.
 */
const readTimestamp = (value: unknown): string =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : CUSTOM_LINE_LEGACY_TIMESTAMP;
