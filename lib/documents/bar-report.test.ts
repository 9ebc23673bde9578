/*
 * Runs the bar optimiser on one cut and looks for its length in the report's text.
 */
import { expect, test } from 'vitest';
import { readBarPlan, runBarOptimizer } from '@/lib/tools/bar-run';
import { barReportPage } from './bar-report';
import { textsOf } from './document-fixture';

test('the bars that are cut by it are measured in sixteenths at least', () => {
  const cortes = [{ id: '1', medida: '150', cantidad: '1' }];
  const run = runBarOptimizer([{ id: '1', nombre: 'Riel', finish: 'Blanco', cortes, precioPorMetro: '10' }], 610);
  const plan = readBarPlan('results' in run ? run.results : [], 610, 30);
  const page = barReportPage(plan, { money: String, measurementPreferences: { unit: 'in', inchPrecision: 8 } });
  // 150 cm are 59.055 inches. To the nearest eighth that would be a bare 59; to the nearest
  // sixteenth it is 59 1/16, although the preferences ask for eighths.
  expect(textsOf(page)).toContain('59 1/16');
});
