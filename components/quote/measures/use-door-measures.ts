import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { missingLine } from '@/components/ui/missing-line';
import { normalizeHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import {
  doorPanelsConfig,
  missingDoorPanel,
  sideWithoutDoor,
  startingDoor,
  type DoorDesign,
  type DoorPanelSize,
} from '@/lib/quote/door-panels';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { doorPanelLabels, panelsFillDoor } from './panel-texts';
import { useEditing } from './use-editing';
import { useOpeningSize } from './use-opening-size';
import { RAILS, useRailChoice } from './use-rail-choice';

/** Light doors are made of these profiles only. */
const DOOR = { producto: 'puerta_abatible', linea: 'linea_nacional', pulgadas: '3_pulgadas' } as const;

/** What the measures step of the light swing door holds; the quotation gets it when the user leaves it. */
export function useDoorMeasures() {
  const router = useRouter();
  const quote = useQuote();
  const { state } = quote;
  const [editing, reportEditing] = useEditing();
  const size = useOpeningSize();
  const rails = useRailChoice(DOOR.pulgadas, DOOR.producto);
  const [start] = useState(() => startingDoor(state));
  const [leaves, setLeaves] = useState(start.leaves);
  const [panels, setPanels] = useState(start.panels);

  const width = size.width ?? 0;
  const height = size.height ?? 0;
  const compositeConfig = doorPanelsConfig(panels, width, height);
  const fullSide = sideWithoutDoor(panels, width, height);
  const missingPanel = missingDoorPanel(panels);
  const blocker =
    missingLine([
      [uiText('Ancho total'), width > 0],
      [uiText('Alto total'), height > 0],
      ...RAILS.map(({ position, label }) => [label, rails.confirmed[position]] as const),
      ...(missingPanel ? [[doorPanelLabels(panels.design)[missingPanel], false] as const] : []),
    ]) ??
    (fullSide && panelsFillDoor(fullSide));

  /** On both ways out. */
  const keep = () => {
    if (!(width > 0 && height > 0)) return;
    quote.setMedidas(width, height);
    // The number that a door starts with nobody chose.
    if (leaves !== startingDoor(state).leaves) quote.setHojas(leaves);
    if (!missingPanel) quote.setCompositeConfig(compositeConfig);
  };

  const handleContinue = () => {
    // A last keystroke can arrive together with the press.
    if (!(width > 0 && height > 0)) {
      alerts.show(uiText('Error'), uiText('Ingresa medidas válidas (ancho y alto en cm).'));
      return;
    }
    keep();
    quote.setHojas(leaves);
    quote.setLinea(DOOR.linea);
    quote.setPulgadas(DOOR.pulgadas);
    // After line and size, which take the confirmation of the rails away.
    quote.setHorizontalProfiles(normalizeHorizontalProfiles(rails.profiles, DOOR.pulgadas, DOOR.producto));
    quote.setPuertaModulacion('puro_vidrio');
    quote.setCantidadDuelas(0);
    router.push(nextQuoteRoute('doorMeasures', state));
  };

  return {
    editing,
    reportEditing,
    size,
    rails,
    leaves,
    setLeaves,
    panels,
    setDesign: (design: DoorDesign) => setPanels((held) => ({ ...held, design })),
    setPanelSize: (name: DoorPanelSize, length: number | null) =>
      setPanels((held) => ({ ...held, sizes: { ...held.sizes, [name]: length } })),
    /** The side of the opening that the panels leave no door in. */
    fullSide,
    draft: { ...DOOR, ancho: width, alto: height, hojas: leaves, horizontalProfiles: rails.profiles, compositeConfig },
    /** What keeps the step from going on. */
    blocker,
    keep,
    handleContinue,
  };
}
