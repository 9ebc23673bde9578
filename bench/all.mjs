// Measures the exported app with each bench in turn, up to the first that fails. In one process they share the export.
const BENCHES = [
  'start',
  'diagrams',
  'history-search',
  'bar-plan',
  'grid-editor',
  'line-builder',
  'settings',
  'survey',
];

for (const bench of BENCHES) {
  await import(`./${bench}.mjs`);
  if (process.exitCode) break;
}
