import { uiText } from '@/lib/localization/ui-text';

/** Names the first thing that is still to be entered or chosen, by its label; null when all is there. */
export function missingLine(asked: readonly (readonly [label: string, given: unknown])[]): string | null {
  const missing = asked.find(([, given]) => !given);
  return missing ? `${uiText('Falta: ')}${missing[0].trim()}` : null;
}
