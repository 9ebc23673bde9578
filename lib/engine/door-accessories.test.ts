import { expect, test } from 'vitest';
import { createEmptyDoorAccessories } from './door-accessories';

test('each kind of bar starts with the price of its own table and finish', () => {
  const { solera, adaptador } = createEmptyDoorAccessories({
    solera_lisa: { aluminio_brillante: 350, blanco: 1 },
    adaptador_sombrilla: { aluminio_brillante: 2, blanco: 420 },
  });
  expect([solera.unitPricePerBar, adaptador.unitPricePerBar]).toEqual([350, 420]);
});
