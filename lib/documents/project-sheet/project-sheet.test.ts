/*
 * Prints a project's sheet through in-memory files and a fake printer, then inspects the resulting
 * page. One run covers which photos are embedded, how full and partial measures read, and whether
 * the shrunken copy is removed afterwards. The HTML builder is then called directly for inches.
 */
import { expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { pictures } from '@/lib/platform/pictures';
import { memoryPrinter } from '@/lib/platform/print/index.memory';
import type { Project } from '@/lib/projects/types';
import { buildProjectSheetHtml, generateProjectSheetPdf } from './project-sheet';

test('the sheet shows measures and the photos of the app that can be read', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Every readable photo leaves the same temporary file, which lets the test see later that it was
  // deleted. The fifth character from the end is the digit before ".jpg", so photo 1 comes back as
  // "de-1".
  vi.spyOn(pictures, 'shrink').mockImplementation(async (uri) => {
    if (uri.includes('perdida')) throw new Error('no such file');
    memoryFiles.texts.set('/cache/small.jpg', '');
    return { uri: 'file:///cache/small.jpg', width: 600, height: 400, base64: `de-${uri.at(-5)}` };
  });
  const opening = { label: 'Cocina', location: '', quantity: 1, heightCm: 80.5, widthCm: 120, photoUris: [] };
  const project = {
    id: 'PRJ-1',
    title: 'Casa "Ruiz"',
    status: 'produccion',
    client: { nombre: '', telefono: '' },
    survey: {
      openings: [
        {
          ...opening,
          photoUris: ['1', '2', 'perdida'].map((name) => `file:///documents/${name}.jpg`).concat('file:///etc/3.jpg'),
        },
        { ...opening, widthCm: null },
      ],
    },
  } as unknown as Project;

  const saved = await generateProjectSheetPdf(project);

  expect(saved?.fileName).toBe('Ficha_PRJ-1.pdf');
  const page = memoryPrinter.pages.at(-1) ?? '';
  // The lost photo fails to shrink. The one under /etc would shrink without error here, so its
  // absence shows that the sheet leaves it out.
  expect(page.match(/src="[^"]*"/g)).toEqual([
    'src="data:image/jpeg;base64,de-1"',
    'src="data:image/jpeg;base64,de-2"',
  ]);
  expect(page.match(/<b>Medidas:<\/b> [^·]*/g)).toEqual([
    '<b>Medidas:</b> 120.00 × 80.50 cm ',
    '<b>Medidas:</b> Medidas pendientes ',
  ]);
  expect(page).not.toContain('Cotizaciones vinculadas');
  expect(memoryFiles.texts.has('/cache/small.jpg')).toBe(false);
  // The installer has the workshop's rule in hand; eighths are too coarse for it.
  expect(buildProjectSheetHtml(project, [], { unit: 'in', inchPrecision: 8 })).toContain('47 1/4 × 31 11/16″');
});
