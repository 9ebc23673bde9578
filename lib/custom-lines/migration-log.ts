import { isRecord } from '@/lib/records/is-record';
import { deterministicCustomLineId } from './line-id';
import type { CustomReviewIssue } from './types';

/** What the earlier form doesn't say, or says wrongly, in the words that the user reads. */
const MESSAGES = {
  NAME_MISSING: 'La línea no tiene nombre.',
  PROFILE_FORMULA_MISSING: 'El perfil no tiene una fórmula válida.',
  PROFILE_PRICE_UNCONFIGURED: 'El perfil no tiene precio por barra.',
  CUT_ANGLES_UNCONFIGURED: 'El perfil no tiene ángulos de corte.',
  BAR_PARAMETERS_UNCONFIGURED: 'El perfil no tiene datos de barra.',
  LEGACY_PROFILE_SCOPE_AMBIGUOUS: 'Falta indicar en qué hojas se usan estos perfiles.',
  LEGACY_GLASS_RULE_AMBIGUOUS: 'Falta confirmar las medidas del vidrio de esta hoja.',
  LEGACY_LEAF_ROLES_AMBIGUOUS: 'Falta indicar qué hojas son fijas y cuáles se mueven.',
  LEGACY_GRID_RULE_INCOMPLETE: 'Falta indicar cómo se corta este perfil de cuadrícula.',
  NO_ACTIVE_MODULATION: 'La línea no tiene ninguna modulación activa.',
  INVALID_LEGACY_VALUE: 'El valor guardado no es válido.',
};

/** What the migration of one line has found out so far. */
export interface MigrationLog {
  report(code: keyof typeof MESSAGES, path: string): void;
  /** The element's own id, or one made from where it stands and what it holds where it has none or a taken one. */
  elementId(source: unknown, listPath: string, position: number): string;
  /** Each code once for a path. */
  issues(): CustomReviewIssue[];
}

export function startMigrationLog(lineId: string): MigrationLog {
  const issues = new Map<string, CustomReviewIssue>();
  const givenIds = new Set<string>();

  const add = (issue: CustomReviewIssue) => {
    const key = `${issue.code} ${issue.path}`;
    if (!issues.has(key)) issues.set(key, issue);
  };

  const replacementId = (source: unknown, listPath: string, position: number) => {
    for (let attempt = 0; ; attempt += 1) {
      const id = deterministicCustomLineId(lineId, `${listPath}.duplicate`, position, { attempt, source });
      if (!givenIds.has(id)) return id;
    }
  };

  return {
    report: (code, path) => add({ code, path, message: MESSAGES[code], preservesLegacyBehavior: true }),
    elementId: (source, listPath, position) => {
      const wanted = ownId(source) ?? deterministicCustomLineId(lineId, listPath, position, source);
      const isTaken = givenIds.has(wanted);
      if (isTaken) {
        const message = `El ID legacy duplicado "${wanted}" se reemplazó por una identidad técnica determinista.`;
        add(repairedIdIssue(`${listPath}[${position}].id`, message));
      }
      const id = isTaken ? replacementId(source, listPath, position) : wanted;
      givenIds.add(id);
      return id;
    },
    issues: () => [...issues.values()],
  };
}

export const repairedIdIssue = (path: string, message: string): CustomReviewIssue => ({
  code: 'DUPLICATE_ID_REPAIRED',
  path,
  message,
  preservesLegacyBehavior: true,
});

/** The id that a stored element brings, as it stands; undefined when it is blank or missing. */
export function ownId(source: unknown): string | undefined {
  const id = isRecord(source) ? source.id : undefined;
  return typeof id === 'string' && id.trim() ? id : undefined;
}
