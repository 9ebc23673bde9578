/*
 * Checks that the edits of a line and the calculation agree on which data counts, and that a
 * formula stops growing at its limit. A line edit returns only the fields it replaces, so each
 * result is spread over the line before the next step.
 */
import { expect, test } from 'vitest';
import { calcularLineaPersonalizada } from './calculation';
import { createDefaultCustomLine, createDefaultProfile } from './defaults';
import {
  activeModulations,
  addProfileOperation,
  editModulation,
  editProfileOperation,
  inHorizontals,
  removeProfileOperation,
  updateProfileFormula,
} from './edits';

test('of a leaf count that a line holds twice, the modulation is shown and edited that the calculation reads', () => {
  const [two, three] = createDefaultCustomLine(0).modulaciones;
  if (!two || !three) throw new Error('The factory line has four modulations.');
  const again = { ...two, horizontales: [] };
  // Two leaves stand twice: first inactive, then active without horizontals. The later entry makes
  // the count offered, but the first one supplies the data.
  const line = {
    ...createDefaultCustomLine(0),
    modulaciones: [{ ...two, activa: false }, { ...three, activa: true }, again],
  };
  // The order is that of the active entries, so three leaves come before two.
  expect(activeModulations(line)).toEqual([line.modulaciones[1], line.modulaciones[0]]);

  const renamed = inHorizontals(2)((list) => list.map((horizontal) => ({ ...horizontal, nombre: 'Zoclo' })))(line);
  const wider = editModulation(2, (modulation) => ({
    ...modulation,
    vidrioFija: { ...modulation.vidrioFija, descuentoBase: 8 },
  }))({ ...line, ...renamed });
  const edited = { ...line, ...wider };
  expect(edited.modulaciones.slice(1)).toEqual(line.modulaciones.slice(1));
  const { cortes, vidrios } = calcularLineaPersonalizada(edited, 120, 150, 2);
  expect(cortes.filter(({ perfil }) => perfil === 'Hoja H: Zoclo')).toHaveLength(2);
  // The leaf is 120 / 2 - 2 = 58 wide, less the new discount of 8.
  expect(vidrios[0]).toMatchObject({ etiqueta: 'Vidrio hoja fija', ancho: 50 });
});

test('a formula takes four operations', () => {
  const ofBase = updateProfileFormula((formula) => ({ ...formula, variable: 'B' }))(createDefaultProfile());
  // Five additions are tried, and the fifth changes nothing; the numbers only set how often it
  // happens.
  const full = [1, 2, 3, 4, 5].reduce(addProfileOperation, ofBase);
  const { formula } = removeProfileOperation(0)(editProfileOperation(1, { operator: '/', value: 2 })(full));
  const less = { operator: '-', value: 0 };
  // Three remain of four: place 0 was removed, so the division edited at place 1 is now in front.
  expect(formula).toEqual({ variable: 'B', operations: [{ operator: '/', value: 2 }, less, less] });
});
