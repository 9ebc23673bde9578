import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { isBuilderLine } from './builder/line';
import { loadCustomLineDefinitionV2 } from './store';
import { loadCustomLines } from './v1/store';

/** The custom line of a piece in the form that its pieces are measured and calculated in; none when it is gone. */
export async function loadQuotedLine(id: string): Promise<LoadedCustomLine> {
  const line = await loadCustomLineDefinitionV2(id);
  if (line && isBuilderLine(line)) return { customLine: line, earlierLine: null };
  const earlierLines = await loadCustomLines();
  return { customLine: null, earlierLine: earlierLines.find((earlier) => earlier.id === id) ?? null };
}
