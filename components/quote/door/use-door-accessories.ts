import { useNavigation, useRouter } from 'expo-router';
import { useMemo, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { previewPiece } from '@/components/quote/live-preview/preview-piece';
import type { DoorAccessories, DoorHandleFinish } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import {
  withBarFinish,
  withBarNumber,
  withHandlePrice,
  withNewFrame,
  withNewHandle,
  withNewPlacement,
  type FrameDraft,
} from '@/lib/quote-design/door-accessory-edits';
import { doorAccessoriesToEdit, doorPricesToRemember, handlePriceOn } from '@/lib/quote-design/door-accessory-prices';
import {
  doorElementsOf,
  withElementCopied,
  withElementPlaced,
  withoutElement,
  type DoorBarKind,
  type DoorDesignSelection,
  type DoorElementKind,
  type DoorElementPlace,
} from '@/lib/quote-design/door-elements';
import { fitsLeaf, leafGlassOf, type LeafGlass } from '@/lib/quote-design/internal-frame-fit';

/** The accessories that are being designed. The quotation gets them when the user leaves the step, in either direction. */
export function useDoorAccessories() {
  const router = useRouter();
  const navigation = useNavigation();
  const { state, setDoorAccessories } = useQuote();
  const { settings, updateSettings } = useApp();
  const prices = settings.doorAccessoryPrices;
  const [pricesBefore] = useState(prices);
  const leaves = Math.max(1, state.hojas);
  const [record, setRecord] = useState(() => doorAccessoriesToEdit(state.doorAccessories, leaves, prices));
  /** With what was typed for the finishes that the bars had since the step was opened. */
  const barPrices = useRef(prices);
  const [selection, select] = useState<DoorDesignSelection | null>(null);
  const [handleFinish, setHandleFinish] = useState(record.handles.at(-1)?.finishId ?? 'satinado');
  /** For the finish before, until a price is typed or emptied for this one. */
  const [priceShownBefore, setPriceShownBefore] = useState(0);
  const handlePrice = handlePriceOn(record, handleFinish, prices, priceShownBefore);
  const piece = useMemo(() => previewPiece(state, { doorAccessories: null }), [state]);
  const leafGlass = useMemo(() => leafGlassOf(piece), [piece]);
  const newest = useRef(record);
  const page = useRef<ScrollView>(null);

  // These stay the same while an element moves, and the cards that take them aren't drawn again.
  const edits = useMemo(() => {
    const replace = (next: DoorAccessories) => {
      newest.current = next;
      setRecord(next);
    };
    /** The drawing is at the top of the page, where the new element waits to be placed. */
    const selectInDrawing = (element: DoorDesignSelection) => {
      select(element);
      page.current?.scrollTo({ y: 0 });
    };
    const add = (kind: DoorElementKind, idPrefix: string, added: (id: string) => DoorAccessories) => {
      const id = `${idPrefix}-${clock.now().getTime()}-${doorElementsOf(newest.current, kind).length}`;
      replace(added(id));
      selectInDrawing({ kind, id });
    };
    return {
      replace,
      addBar: (kind: DoorBarKind) => add(kind, kind, (id) => withNewPlacement(newest.current, kind, id)),
      changeBarFinish: (kind: DoorBarKind, finishId: string) => {
        barPrices.current = doorPricesToRemember(newest.current, barPrices.current);
        replace(withBarFinish(newest.current, kind, finishId, barPrices.current));
      },
      changeBarNumber: (kind: DoorBarKind, field: 'barQuantity' | 'unitPricePerBar', value: number) =>
        replace(withBarNumber(newest.current, kind, field, value)),
      chooseHandleFinish: (finishId: DoorHandleFinish) => {
        setPriceShownBefore(handlePrice);
        setHandleFinish(finishId);
      },
      addHandle: () =>
        add('handle', 'jaladera-h', (id) => withNewHandle(newest.current, id, handleFinish, handlePrice)),
      changeHandlePrice: (price: number) => {
        if (price === handlePrice) return;
        setPriceShownBefore(0);
        replace(withHandlePrice(newest.current, handleFinish, price));
        void updateSettings(({ doorAccessoryPrices: latest }) => ({
          doorAccessoryPrices: { ...latest, jaladera_h: { ...latest.jaladera_h, [handleFinish]: price } },
        }));
      },
      addFrame: (draft: FrameDraft) => {
        if (refuseTooLarge(draft, leafGlass)) return;
        add('frame', 'internal-frame', (id) => withNewFrame(newest.current, id, draft));
      },
      selectFrame: (id: string) => selectInDrawing({ kind: 'frame', id }),
    };
  }, [handleFinish, handlePrice, leafGlass, updateSettings]);

  return {
    page,
    piece,
    glassType: state.tipoVidrio || 'claro',
    leaves,
    record,
    selection,
    select,
    handleFinish,
    handlePrice,
    ...edits,
    placeElement: (selected: DoorDesignSelection, place: Partial<DoorElementPlace>) =>
      edits.replace(withElementPlaced(record, selected, place)),
    copyElement: (selected: DoorDesignSelection) => {
      const copy = { kind: selected.kind, id: `${selected.kind}-${clock.now().getTime()}` };
      edits.replace(withElementCopied(record, selected, copy.id));
      select(copy);
    },
    removeElement: (selected: DoorDesignSelection) => {
      edits.replace(withoutElement(record, selected));
      select(null);
    },
    /** On the way back: who corrects a measure finds the drawing again. */
    keepDesign: () => setDoorAccessories(record),
    handleContinue: async () => {
      // A leaf that was made narrower since keeps its frames.
      const tooLarge = record.internalFrames.find((frame) => refuseTooLarge(frame, leafGlass));
      if (tooLarge) return edits.selectFrame(tooLarge.id);
      setDoorAccessories(record);
      const opened = state.activePieceBefore?.pieza.doorAccessories;
      await updateSettings((latest) => ({
        doorAccessoryPrices: doorPricesToRemember(record, latest.doorAccessoryPrices, opened, pricesBefore),
      }));
      // The user may have gone back meanwhile.
      if (navigation.isFocused()) router.push(nextQuoteRoute('doorAccessories', state));
    },
  };
}

/** Such a frame would be drawn as if it fitted, and cut and charged as large as it is. */
function refuseTooLarge(frame: FrameDraft, glass: LeafGlass | null): boolean {
  if (!glass || fitsLeaf(frame, glass)) return false;
  alerts.show(
    uiText('El marco no cabe en la hoja'),
    `${frame.widthCm} × ${frame.heightCm} cm. ${uiText('Lo más grande que cabe: ')}${glass.ancho} × ${glass.alto} cm.`,
  );
  return true;
}
