/*
 * Checks how quotations are gathered into clients and how these are searched, with a history given
 * newest first, as the directory expects.
 */
import { expect, test } from 'vitest';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { buildClientDirectory, searchClients } from './client-directory';

const quotation = (nombre: string, telefono: string, direccion: string, fecha: string, ivaActivo = false) =>
  sampleQuotation({
    cliente: { nombre, telefono, direccion, proyecto: '', notas: '' },
    fecha,
    ivaActivo,
    precioRecomendado: 100,
    precioConIva: 116,
  });

test('the quotations of one client become one entry, by name', () => {
  const directory = buildClientDirectory([
    quotation('Óscar', '', '', '4/1/2027'),
    quotation(' ana torres', '55', 'Reforma 2', '3/1/2027', true),
    quotation('Ana Torres ', '55', 'Reforma 1', '2/1/2027'),
    quotation('Ana Torres', '66', '', '1/1/2027'),
    quotation('  ', '', '', '1/1/2027'),
    quotation('', '', '', ''),
  ]);
  // Trimming and small letters give the first two Anas one key, "55|ana torres"; phone 66 makes
  // another. The blank and the empty name share an entry too. The first total is 116 with IVA plus
  // 100 without, 216.
  expect(directory.map(({ name, phone, quoteCount }) => [name, phone, quoteCount])).toEqual([
    ['Ana Torres', '55', 2],
    ['Ana Torres', '66', 1],
    ['Cliente sin nombre', '', 2],
    ['Óscar', '', 1],
  ]);
  // The oldest details and the newest date.
  expect(directory[0]).toMatchObject({ address: 'Reforma 1', lastDate: '3/1/2027', quotedTotal: 216 });
  expect(searchClients(directory, ' REFORMA ').map(({ phone }) => phone)).toEqual(['55']);
  expect(searchClients(directory, '  ')).toHaveLength(4);
});
