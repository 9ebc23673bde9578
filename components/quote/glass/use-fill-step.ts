import { useRouter } from 'expo-router';
import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { getPrecioVidrioComercialM2, glassOf } from '@/lib/engine/glass/glass-price';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import {
  confirmedGlass,
  fillBlocker,
  fillChoicesOf,
  fillDraft,
  gridMaterials,
  shownFills,
  type FillChoices,
} from '@/lib/quote-design/fill-choices';
import { combosToRemember } from '@/lib/quote-design/laminated-choices';

/** Changes what is held from its newest value, so that two quick taps both count. */
export type Change<Held> = (next: (held: Held) => Held) => void;

/** The fill that is being chosen. The quotation gets it when the user leaves the step, in either direction. */
export function useFillStep() {
  const router = useRouter();
  const { state, setVidrio, setPanelFill } = useQuote();
  const { settings, updateSettings } = useApp();
  const [choices, setChoices] = useState(() => fillChoicesOf(state, settings));
  /** What a price that was typed by mistake, and remembered, gives way to. */
  const [settingsBefore] = useState(settings);
  const changeOf =
    <Field extends keyof FillChoices>(field: Field): Change<FillChoices[Field]> =>
    (next) =>
      setChoices((held) => ({ ...held, [field]: next(held[field]) }));

  const grid = useMemo(() => gridMaterials(state), [state]);
  const shown = shownFills(choices.panelType, grid);
  const glass = confirmedGlass(choices, settings);
  const swingDoor = isSwingDoorProduct(state.producto);

  const keepFill = () => {
    if (shown.glass) {
      const { laminadoConfig, templadoSupplyMode, insulatedGlassConfig } = glass;
      setVidrio(...glassOf(glass), laminadoConfig, templadoSupplyMode, insulatedGlassConfig);
    }
    setPanelFill(choices.panelType, choices.plankColor);
  };
  const confirm = () => {
    if (shown.glass) {
      const opened = state.activePieceBefore?.pieza.laminadoConfig;
      void updateSettings({ laminadoCombos: combosToRemember(choices.laminated, settingsBefore, opened) });
    }
    keepFill();
    router.push(nextQuoteRoute('glass', state));
  };

  return {
    choices,
    changeGlass: changeOf('glass'),
    changeLaminated: changeOf('laminated'),
    choosePanelType: (panelType: FillChoices['panelType']) => setChoices((held) => ({ ...held, panelType })),
    choosePlankColor: (plankColor: string) => setChoices((held) => ({ ...held, plankColor })),
    bath: state.producto === 'cancel_bano',
    swingDoor,
    grid,
    shown,
    glassPrice: getPrecioVidrioComercialM2(...glassOf(glass), settings, glass.laminadoConfig),
    blocker: fillBlocker(choices, grid),
    draft: fillDraft(choices, settings),
    /** On the way back: who corrects the colour finds the glass again. */
    keepFill,
    confirm,
  };
}
