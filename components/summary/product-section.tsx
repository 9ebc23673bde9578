/*
 * Sums up the piece being configured: product, measures, number of leaves and units, and finish.
 * The wording comes from the shared description helpers, and this card decides which lines appear.
 * It only reads its props and changes nothing.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import { finishLabel } from '@/lib/quote/labels';
import type { QuoteState } from '@/lib/quote/types';
import { describeComposite, describeEqualPieces, describeGrid, describeProduct } from '@/lib/summary/piece-description';

interface ProductSectionProps {
  state: QuoteState;
  line: LoadedCustomLine;
  /**
   * When present, the finishes of its profiles replace the line with the single aluminium colour;
   * null keeps that colour line.
   */
  customBundle: CustomPieceBundle | null;
}

/** Which piece is being configured. */
export function ProductSection({ state, line, customBundle }: ProductSectionProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const { ancho, alto, hojas, cantidad } = state;
  // An empty result here, or from the composite description below, means that its line is left
  // out.
  const grid = describeGrid(state);
  // The formatter is passed in because the helper is a plain function and cannot call the
  // `useFormats` hook itself.
  const composite = describeComposite(state, measure);
  return (
    <SectionCard title={t('quote.selectProduct')}>
      <AppText look="label">{describeProduct(state, line)}</AppText>
      <AppText>
        {`${uiText('Medidas: ')}${measure(ancho)} × ${measure(alto)} — ${hojas}${uiText(' hojas — ')}${describeEqualPieces(cantidad)}`}
      </AppText>
      <AppText>
        {customBundle ? finishesOf(customBundle) : `${uiText('Color: ')}${finishLabel(state.colorAluminio)}`}
      </AppText>
      {grid ? <AppText tone="primary">{grid}</AppText> : null}
      {composite ? <AppText tone="primary">{composite}</AppText> : null}
    </SectionCard>
  );
}

/**
 * Reads the finishes from the bundle's snapshot. Two profiles give, for example, "Acabados: Marco:
 * Blanco · Hoja: Negro".
 */
const finishesOf = ({ snapshot }: CustomPieceBundle): string =>
  `${uiText('Acabados: ')}${snapshot.selectedProfileFinishes
    .map(({ profileName, finishName }) => `${profileName}: ${finishName}`)
    .join(' · ')}`;
