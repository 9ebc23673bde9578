/*
 * Checks which stored lines are offered for papers, and that a failed read gives an empty list and
 * a logged error.
 */
import { expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { fixtureLine } from './line-fixture';
import { loadOfferedLines } from './offered-lines';
import { replaceCustomLinesV2 } from './store';

test('papers take lines that can be quoted, no drafts, and do without them when they cannot be read', async () => {
  const draft = { ...fixtureLine(), id: 'draft', review: { status: 'requires_review' as const, issues: [] } };
  await replaceCustomLinesV2([fixtureLine(), draft]);
  expect((await loadOfferedLines()).map(({ id }) => id)).toEqual(['line']);

  // An empty list could also mean that no line is stored, so the logged error is what tells the
  // failure apart.
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  memoryFiles.reset();
  memoryKeyValue.refuse((operation) => operation === 'get');
  expect(await loadOfferedLines()).toEqual([]);
  expect(log).toHaveBeenCalled();
});
