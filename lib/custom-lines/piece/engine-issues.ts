import type { EngineIssue, EngineIssueCode } from '../piece-types';

/** What keeps one part of a piece from being calculated. It takes the place of that part, so it is a list. */
export function refusal(code: EngineIssueCode, path: string, message: string): EngineIssue[] {
  return [{ code, severity: 'error', path, message }];
}

/** Every usage gives its part or says why not: the user sees all that is missing at once. */
export function buildParts<U, P extends object>(
  usages: readonly U[],
  build: (usage: U) => P | EngineIssue[],
): { parts: P[]; issues: EngineIssue[] } {
  const parts: P[] = [];
  const issues: EngineIssue[] = [];
  for (const usage of usages) {
    const result = build(usage);
    if (Array.isArray(result)) issues.push(...result);
    else parts.push(result);
  }
  return { parts, issues };
}

export const isPositiveWhole = (value: number | null): value is number => Number.isInteger(value) && Number(value) > 0;
