import { useRouter } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { effectiveGridSystem, offeredGridSystems } from '@/lib/quote-design/grid-systems';

export function useGridStep() {
  const router = useRouter();
  const { state, setGridConfig, setGridPerSheet, setGridProfileColor, setGridSections, setGridSystem1400 } = useQuote();
  const system = effectiveGridSystem(state);
  const series1400 = state.linea === 'serie_1400';

  const skip = () => {
    setGridConfig(null);
    setGridSystem1400(null);
    setGridSections(null);
    setGridPerSheet(null);
    setGridProfileColor(null);
    router.push(QUOTE_ROUTES.glass);
  };

  return {
    view: series1400 && !system ? ('system' as const) : ('mode' as const),
    /** Of series 1400 only: other lines have one way to build a grid. */
    system: series1400 ? system : null,
    systems: offeredGridSystems(state),
    chooseSystem: setGridSystem1400,
    skip,
  };
}
