/*
 * Runs the quote actions against one in-memory state and checks which choices survive each step.
 * `startQuote` stands in for the provider: each action hands a step to `apply`, which replaces
 * `quote.state` at once, so the next action and the next expectation see its result. The first
 * group covers the setters, the second the list of saved pieces and the pieces left when product,
 * line or variant changes, the third the reopening of stored quotations. Order matters within a
 * test, since later calls rely on what earlier ones left behind.
 */
import { describe, expect, test } from 'vitest';
import { DEFAULT_HORIZONTAL_PROFILES_3PULG } from '@/lib/settings/profiles';
import { createQuoteActions } from './actions';
import { NO_CLIENT } from './client';
import { createDefaultQuoteState } from './default-state';
import { beginAddingQuotationPieceState } from './reopen-quotation';
import { sampleOpening, samplePiece, sampleQuotation, sampleUnit } from './quotation-fixture';
import type { QuoteState } from './types';

/** A quotation as the provider holds it: each step works on the latest state. */
function startQuote(changes: Partial<QuoteState> = {}) {
  // `Object.assign` adds the actions to this same object, so the closure that writes `quote.state`
  // and the test that reads it share one record. Spreading both into a new object would leave the
  // test looking at the first state for good. Take `quote.state` anew after an action, because
  // each change replaces it.
  const quote = { state: { ...createDefaultQuoteState(), ...changes } };
  return Object.assign(
    quote,
    createQuoteActions((step) => (quote.state = step(quote.state))),
  );
}

/**
 * The order is that of the list, so comparing these ids checks the place of a piece as well as its
 * presence.
 */
const idsOf = ({ savedPieces }: QuoteState) => savedPieces.map(({ pieza }) => pieza.id);

/**
 * Only piece 2 is 80 wide, which shows whether its own measures were loaded when it is opened.
 */
const threePieces = () =>
  startQuote({ savedPieces: [sampleUnit({ id: '1' }), sampleUnit({ id: '2', ancho: 80 }), sampleUnit({ id: '3' })] });

describe('the options of the current piece', () => {
  // The hardware list and the empty selections are new objects with equal content, so this holds
  // only because setters compare by content. `toBe` then demands the identical record; an equal
  // copy would still wake whatever depends on the state.
  test('a setter that changes nothing leaves the very same state, or effects that set what they read never rest', () => {
    const quote = startQuote();
    quote.setHerrajesEditados([{ nombre: 'Chapa', cantidad: 1, precio: 80 }], 'key');
    quote.setCustomLineId('line');
    // The finish comes after the line, because a change of line clears it. It also guards the
    // repeated `setCustomLineId('line')` below: if that reset the choices again, 'blanco' would be
    // gone.
    quote.setCustomFinishId('blanco');
    const before = quote.state;
    quote.setHerrajesEditados([{ nombre: 'Chapa', cantidad: 1, precio: 80 }], 'key');
    quote.setCustomLineId('line');
    quote.setCustomProfileFinishSelections({});
    quote.setMedidas(0, 0);
    // No piece has the id 9, and removing an unknown one must also answer the same record.
    quote.removeSavedPiece('9');
    expect(quote.state).toBe(before);
  });

  test('a choice takes back what depended on the earlier one', () => {
    // The grid starts switched off because the reset switches it on; starting from true would
    // prove nothing.
    const quote = startQuote({
      customLineId: 'a',
      customVariantId: 'v',
      customFinishId: 'f',
      customGridEnabled: false,
    });
    quote.setCustomLineId('b');
    expect(quote.state).toMatchObject({ customVariantId: null, customFinishId: null, customGridEnabled: true });

    // Choosing rails confirms them, even where they equal those already held. Other inches
    // withdraw the confirmation, so the rails must be confirmed again.
    quote.setHorizontalProfiles({ inferior: 'Cabezal', superior: 'Cabezal' });
    expect(quote.state.horizontalProfilesConfirmed).toBe(true);
    quote.setPulgadas('3_pulgadas');
    expect(quote.state.horizontalProfilesConfirmed).toBe(false);

    // The laminate is passed while `laminado` is false, so it is dropped. `templado` is true but
    // comes without a supply mode, which is stored as null and not as undefined.
    const laminate = { comboId: '3+3', capas: [], precioM2: 900 };
    quote.setVidrio('claro', 6, false, true, false, false, laminate);
    expect(quote.state).toMatchObject({ laminadoConfig: null, templadoSupplyMode: null });
  });
});

describe('the pieces of the quotation', () => {
  test('an edited piece returns to its place, a new one goes last', () => {
    const quote = threePieces();
    // The second argument is the piece under construction, which goes to the end as 4 while 2
    // leaves the list. Position 1 is remembered, and the commit puts 2 back there: 1, 3, 4 becomes
    // 1, 2, 3, 4.
    quote.beginEditingSavedPiece('2', sampleUnit({ id: '4' }));
    expect(quote.state).toMatchObject({ activePieceId: '2', activePiecePosition: 1, ancho: 80 });
    expect(idsOf(quote.state)).toEqual(['1', '3', '4']);
    quote.commitPieceAndReset(sampleUnit({ id: '2', ancho: 90 }));
    expect(idsOf(quote.state)).toEqual(['1', '2', '3', '4']);
    expect(quote.state).toMatchObject({ activePieceId: null, ancho: 0 });
  });

  // It was made before doors could have two, when the count meant nothing, and before its rails could be chosen.
  test('an older light door keeps its one leaf and its usual rails', () => {
    // Two leaves are stored on purpose: opening the piece has to bring the count down to one, not
    // merely keep it.
    const quote = startQuote({ savedPieces: [sampleUnit({ producto: 'puerta_abatible', hojas: 2 })] });
    quote.beginEditingSavedPiece('1', sampleUnit({ id: '2' }));
    expect(quote.state.hojas).toBe(1);
    expect(quote.state.horizontalProfiles).toEqual(DEFAULT_HORIZONTAL_PROFILES_3PULG);
  });

  test('an older bath enclosure, which does not name its fill, keeps its plastic', () => {
    const quote = startQuote({ savedPieces: [sampleUnit({ producto: 'cancel_bano' })] });
    quote.beginEditingSavedPiece('1', sampleUnit({ id: '2' }));
    expect(quote.state.panelFillType).toBe('plastico');
  });

  // Measures, leaves and count describe the opening and go along to any line, while the grid
  // system of the former product is cleared.
  test("a line of the workshop takes the opening's measures, and chosen once more it keeps all", () => {
    const measured = { ancho: 300, alto: 120, hojas: 4, cantidad: 3 };
    const quote = startQuote({ ...measured, gridSystem1400: 'pilastra_ventana' });
    quote.beginCustomLineQuote('line');
    expect(quote.state).toMatchObject({ ...measured, producto: 'custom_line', gridSystem1400: null });
    quote.setCustomVariantId('sliding');
    quote.beginCustomLineQuote('line');
    expect(quote.state.customVariantId).toBe('sliding');
    // Another line starts without a variant, but the choice made for the first is put aside with
    // the piece that was left. Going back to 'line' therefore finds 'sliding' again.
    quote.beginCustomLineQuote('other');
    expect(quote.state).toMatchObject({ ...measured, customVariantId: null });
    quote.beginCustomLineQuote('line');
    expect(quote.state).toMatchObject({ ...measured, customVariantId: 'sliding' });
  });

  // The window is put aside when the line begins and taken up again by `takeUpPiece`. The height
  // 125 and the count 3 were entered in between and must come back with it, since they belong to
  // the opening.
  test('a window is the same again after a line of the workshop, but for what was chosen there', () => {
    const window = { dosHojasConfig: 'dos_corredizas', colorAluminio: 'blanco', tipoVidrio: 'tintex' } as const;
    const quote = startQuote({ ...window, ancho: 150, alto: 120 });
    const tapByMistake = () => {
      quote.beginCustomLineQuote('line');
      quote.setMedidas(150, 125);
      quote.setCantidad(3);
    };
    // The predicate picks among the pieces left earlier; here it accepts whatever was not a custom
    // line.
    const correct = () => quote.takeUpPiece(({ producto }) => producto !== 'custom_line');
    tapByMistake();
    correct();
    expect(quote.state).toMatchObject({ ...window, alto: 125, cantidad: 3, customLineId: null });
    tapByMistake();
    // This time the glass is changed while the line is current. The new glass replaces 'tintex' on
    // the window, whereas its colour and leaf arrangement, untouched in between, stay as they
    // were.
    quote.setVidrio('filtrasol', 6, false, true, false, false);
    correct();
    expect(quote.state).toMatchObject({ ...window, tipoVidrio: 'filtrasol', templado: true });
  });

  // A left piece carries its own old values, so taking it up could bring back the one screen that
  // was since set to 0. The charge method must likewise be the latest one, for products first and
  // then for a custom line.
  test('what the summary is told of screens and planks also holds for products and lines that are chosen again', () => {
    const quote = startQuote({ ancho: 150, alto: 120, mosquiteroCantidad: 1 });
    quote.chooseProduct({ producto: 'ventana_fija' });
    quote.setMosquiteroCantidad(0);
    quote.setPanelFillChargeMethod('bars');
    quote.chooseProduct({ producto: 'ventana_corrediza' });
    expect(quote.state).toMatchObject({ mosquiteroCantidad: 0, panelFillChargeMethod: 'bars' });

    quote.beginCustomLineQuote('line');
    quote.takeUpPiece(({ producto }) => producto === 'ventana_fija');
    quote.setPanelFillChargeMethod('linear');
    quote.beginCustomLineQuote('line');
    expect(quote.state.panelFillChargeMethod).toBe('linear');
  });

  // Grids are remembered for each variant, but a finish chosen later wins over the remembered one.
  test('a configuration of an own line has its grid again, and the finish that was chosen last', () => {
    const design = {
      customFinishId: 'natural',
      customProfileFinishSelections: { marco: 'natural' },
      customGridEnabled: true,
      customGridTemplateId: 'large',
    };
    const measured = { producto: 'custom_line', customLineId: 'line', ancho: 150, alto: 120 } as const;
    const quote = startQuote({ ...measured, customVariantId: 'two', ...design });
    // A variant not visited before starts with its grid off, unlike `setCustomVariantId`, which
    // switches the grid on when the variant changes.
    quote.takeUpVariant('four');
    expect(quote.state).toMatchObject({ customFinishId: null, customGridEnabled: false, customGridTemplateId: null });
    quote.takeUpVariant('two');
    expect(quote.state).toMatchObject(design);
    // The finish 'blanco' is chosen on 'four' and has to survive a detour through another line.
    // Back on 'two', the grid template 'large' returns, but 'natural' gives way to 'blanco' and
    // the finishes of single profiles are emptied, as they went with the earlier finish.
    quote.takeUpVariant('four');
    quote.setCustomFinishId('blanco');
    quote.beginCustomLineQuote('other');
    quote.beginCustomLineQuote('line');
    expect(quote.state).toMatchObject({ customVariantId: 'four', customFinishId: 'blanco' });
    quote.takeUpVariant('two');
    expect(quote.state).toMatchObject({ ...design, customFinishId: 'blanco', customProfileFinishSelections: {} });
  });

  // Piece 3 was taken from position 2, leaving 1, 2, 4. Once 1 is removed its place is position 1,
  // which gives 2, 3, 4; an unchanged position would give 2, 4, 3.
  test('a piece that is removed before the edited one moves it up', () => {
    const quote = threePieces();
    quote.beginEditingSavedPiece('3', sampleUnit({ id: '4' }));
    quote.removeSavedPiece('1');
    quote.commitPieceAndReset(sampleUnit({ id: '3' }));
    expect(idsOf(quote.state)).toEqual(['2', '3', '4']);
  });

  test('a copy has an id and fill areas of its own', () => {
    // A function makes a new array on each call, so the areas in the piece and those beside it are
    // not one shared object.
    const areas = () => [{ ancho: 50, alto: 50, piezaId: '1' }];
    const quote = startQuote({
      savedPieces: [sampleUnit({ panelFillAreas: areas() }, { panelFillAreas: areas() })],
    });
    // The current piece holds the id 7 without being in the list, so the copy has to take 8. Both
    // sets of areas must name the copy, and the original's must go on naming 1.
    quote.duplicateSavedPiece('1', sampleUnit({ id: '7' }));
    const [original, copy] = quote.state.savedPieces;
    expect(copy?.pieza).toMatchObject({ id: '8', panelFillAreas: [{ piezaId: '8' }] });
    expect(copy?.panelFillAreas).toMatchObject([{ piezaId: '8' }]);
    expect(original?.panelFillAreas).toMatchObject([{ piezaId: '1' }]);
  });

  test('what was agreed with the client outlasts each piece, but not the quotation', () => {
    const { cliente, quoteEditing } = beginAddingQuotationPieceState(sampleQuotation());
    const ofQuotation = { cliente, quoteEditing, projectId: 'PRJ-1', ivaActivo: true };
    const quote = startQuote({ ...ofQuotation, panelFillChargeMethod: 'bars' });
    // The identity is taken once and reused after the reset, the way a slow photo upload would
    // hold on to it.
    const { identity } = quote.state;
    const lastSaved = { savedQuotationId: '1772366400000', savedVersion: 1 };
    // Each call passes a single term; the later one must not wipe out the discount set before it.
    quote.changeTerms({ discountText: '10' });
    quote.changeTerms({ clientNotes: 'Entrega en tres semanas' });
    const agreeOnHalf = () => quote.changeContract(identity, (held) => ({ ...held, depositPercentText: '50' }));
    agreeOnHalf();
    quote.setLastSaved(lastSaved);
    quote.commitPieceAndReset(sampleUnit({ id: '1' }));
    quote.beginCustomLineQuote('line');
    expect(quote.state.panelFillChargeMethod).toBe('bars');
    quote.beginEditingSavedPiece('1', sampleUnit({ id: '2' }));
    expect(quote.state).toMatchObject({
      ...ofQuotation,
      terms: { discountText: '10', clientNotes: 'Entrega en tres semanas' },
      contract: { depositPercentText: '50' },
      ...lastSaved,
    });
    expect(quote.state.identity).toBe(identity);
    // The reset brings a new identity, so the late contract change is ignored and the state equals
    // a default one. `toEqual` doesn't tell two identities apart, which is why the last
    // expectation compares by reference.
    quote.reset();
    agreeOnHalf();
    expect(quote.state).toEqual(createDefaultQuoteState());
    expect(quote.state.identity).not.toBe(identity);
  });

  test('what was stored goes on with the photos of its contract, which no record holds', () => {
    const quote = startQuote({ ancho: 90 });
    const { identity } = quote.state;
    // The stored state has a contract of its own without this photo, so replacing the whole
    // contract would lose it.
    quote.changeContract(identity, (held) => ({ ...held, projectPhotos: ['photo'] }));
    quote.continueUnfinished({ ...createDefaultQuoteState(), ancho: 150 });
    expect(quote.state).toMatchObject({ ancho: 150, contract: { projectPhotos: ['photo'] } });
    expect(quote.state.identity).toBe(identity);
  });

  test('the next opening of a project keeps a piece whose edit was given up', () => {
    const quote = startQuote({ projectId: 'PRJ-1', savedPieces: [sampleUnit(), sampleUnit({ id: '2' })] });
    // Piece 1 leaves the list to be edited and gets the measures 10 by 10, but is never committed.
    // Moving on puts it back first with its stored width of 150, not the abandoned 10.
    quote.beginEditingSavedPiece('1', sampleUnit({ id: '3' }));
    quote.setMedidas(10, 10);
    quote.continueProjectOpeningQuote(sampleOpening('o2'));
    expect(quote.state.savedPieces.map(({ pieza }) => [pieza.id, pieza.ancho])).toEqual([
      ['1', 150],
      ['2', 150],
      ['3', 150],
    ]);
    expect(quote.state).toMatchObject({ openingId: 'o2', activePieceId: null });
    // The survey goes on calling the client as it did, and may be corrected itself.
    const { cliente } = quote.state;
    // The corrected name stays as long as the survey repeats the name it gave before. In the third
    // step the survey itself brings another name, and that one is taken.
    quote.setCliente({ ...cliente, nombre: 'Juan' });
    quote.continueProjectOpeningQuote(sampleOpening('o3'));
    expect(quote.state.cliente.nombre).toBe('Juan');
    quote.setCliente(cliente);
    quote.continueProjectOpeningQuote(sampleOpening('o1', { client: { ...cliente, nombre: 'Ana' } }));
    expect(quote.state.cliente.nombre).toBe('Ana');
    // An opening of another project starts a new quotation, so the pieces gathered so far don't go
    // along.
    quote.continueProjectOpeningQuote(sampleOpening('x1', { projectId: 'PRJ-2' }));
    expect(quote.state).toMatchObject({ projectId: 'PRJ-2', savedPieces: [] });
  });
});

describe('a saved quotation', () => {
  // Three units of piece 1 and one of piece 2 make four units in all. The base price is the 700
  // after the discount plus the 100 taken off.
  const saved = sampleQuotation({
    piezas: [samplePiece({ cantidad: 3 }), samplePiece({ id: '2' })],
    cortesPorPieza: [[{ perfil: 'Riel', medida: 150, cantidad: 2 }], []],
    herrajesPorPieza: [[{ nombre: 'Carretilla', cantidad: 12, precio: 10 }], []],
    costoTotal: 400,
    precioRecomendado: 700,
    precioBase: 800,
    descuentoTipo: 'monto',
    descuentoValor: 100,
    status: 'pendiente',
  });

  // Cost is 400 / 4 = 100 a unit, and price is 800 / 4 = 200, from the base price and not the
  // discounted 700. Hardware is stored for the whole piece, so 12 / 3 = 4, while the 2 cuts
  // already count for one unit and are not divided.
  test('without calculations each unit bears its share, and cuts stay those of one unit', () => {
    const quote = startQuote();
    quote.beginEditingQuotationPiece(saved, 'edit', '2');
    expect(quote.state).toMatchObject({ activePieceId: '2', activePiecePosition: 1 });
    expect(quote.state.savedPieces).toMatchObject([
      {
        cortes: [{ cantidad: 2 }],
        herrajes: [{ cantidad: 4 }],
        costoTotal: 100,
        precioRecomendado: 200,
        pieza: { cantidad: 3 },
      },
    ]);
  });

  test('the other pieces keep their prices when one is opened', () => {
    const quote = startQuote();
    // With a price stored for each piece the even share is not used: 750 / 3 units = 250, where
    // sharing would give 200.
    quote.beginEditingQuotationPiece({ ...saved, preciosPorPieza: [750, 50] }, 'edit', '2');
    expect(quote.state.savedPieces).toMatchObject([{ precioRecomendado: 250, pieza: { cantidad: 3 } }]);
  });

  test('another finish for one piece leaves the others in that of the quotation', () => {
    const quote = startQuote();
    // Piece 2 has to receive the quotation's colour as its own when it is put in the list;
    // otherwise it would follow the colour of the piece being edited.
    quote.beginEditingQuotationPiece({ ...saved, colorAluminio: 'blanco' }, 'edit', '1');
    quote.setColorAluminio('nogal');
    expect(quote.state.savedPieces).toMatchObject([{ pieza: { colorAluminio: 'blanco' } }]);
  });

  // Its pieces' own openings make the list that is stored with it: without one the opening would count as not quoted.
  test('an older quotation stays with the opening that only it names', () => {
    const quote = startQuote();
    const openingReference = sampleOpening('a');
    // The opening goes to piece 1, the first and the one being edited, so it becomes that of the
    // state, and piece 2 has none. When a piece is added instead, piece 1 stays in the list and
    // carries the opening there.
    quote.beginEditingQuotationPiece({ ...saved, openingId: 'a', openingReference }, 'edit', '1');
    expect(quote.state).toMatchObject({ openingId: 'a', openingReference });
    expect(quote.state.savedPieces[0]?.pieza.openingId).toBeUndefined();
    quote.beginAddingQuotationPiece({ ...saved, openingId: 'a', openingReference });
    expect(quote.state).toMatchObject({ openingId: null, openingReference: null });
    expect(quote.state.savedPieces.map(({ pieza }) => pieza.openingId)).toEqual(['a', undefined]);
  });

  // The survey's card stands over every step: a missing text or list there would stop them all.
  test('an opening that a file knows only in part is shown with what is known', () => {
    const quote = startQuote();
    // `JSON.parse` answers `any`, which lets a reference without its required fields through the
    // type check.
    const openingReference = JSON.parse('{ "openingId": "a", "location": "Patio", "widthCm": "150" }');
    const { label: _, ...known } = sampleOpening('a', { location: 'Patio', heightCm: null });
    const shown = { ...known, label: '', capturedAt: '', projectId: '', projectTitle: '', visitDate: '' };
    const pieza = samplePiece({ id: '1', openingId: 'a', openingReference });
    // The reference is read once from the piece and once, where there are no pieces, from the
    // quotation itself; both ways must fill the gaps.
    for (const piezas of [[pieza], []]) {
      quote.beginEditingQuotationPiece(sampleQuotation({ openingId: 'a', openingReference, piezas }), 'edit', '1');
      expect(quote.state.openingReference).toEqual({ ...shown, client: NO_CLIENT });
    }
  });

  test('calculations that are not whole are not used, and a quotation without pieces opens too', () => {
    const quote = startQuote();
    for (const part of ['pieza', 'cortes']) {
      // There are two entries for two pieces, so the number matches and only the absent part can
      // rule them out. The ids 1 and 2 show that the pieces were used, not the snapshot with its
      // 9.
      const broken = { ...sampleUnit({ id: '9' }), [part]: undefined };
      quote.beginAddingQuotationPiece({ ...saved, calculationSnapshot: [broken, broken] });
      expect(idsOf(quote.state)).toEqual(['1', '2']);
    }
    quote.beginAddingQuotationPiece({ ...saved, piezas: undefined as never });
    expect(idsOf(quote.state)).toEqual([]);
  });

  test('a damaged record fails whoever opens it, not the screens that would show it later', () => {
    // This `apply` never runs a step, so the error can only come from the call itself, before
    // anything is queued.
    const { beginAddingQuotationPiece } = createQuoteActions(() => undefined);
    expect(() => beginAddingQuotationPiece({ ...saved, piezas: [null as never] })).toThrow();
  });

  test('its terms go on', () => {
    const quote = startQuote();
    quote.beginAddingQuotationPiece(saved);
    const source = { sourceQuotationId: saved.id, originalDate: saved.fecha };
    expect(quote.state.quoteEditing).toMatchObject({ ...source, descuentoValor: 100 });
    // 200 % would leave nothing to pay.
    quote.beginAddingQuotationPiece({ ...saved, descuentoTipo: undefined, descuentoValor: 200 });
    // A discount without a type is taken as an amount, so 200 stays 200 in money.
    expect(quote.state.quoteEditing).toMatchObject({ descuentoTipo: 'monto', descuentoValor: 200 });
  });
});
