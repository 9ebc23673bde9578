import { useMemo, useState, type ReactNode } from 'react';
import { LayoutAnimation, useWindowDimensions, View } from 'react-native';
import { CustomLineDiagram } from '@/components/diagrams/custom-line-diagram';
import { SmartPieceDiagram } from '@/components/diagrams/smart-piece-diagram';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import type { Editing } from '@/components/quote/measures/use-editing';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { QuotePiece } from '@/lib/quote/types';
import { previewMeasures, previewPiece, previewProductLabel, type PieceDraft } from './preview-piece';
import { useCustomPreview } from './use-custom-preview';

interface QuoteLivePreviewProps {
  /** The screen's unsaved choices, drawn over those of the quotation. */
  draftPiece?: PieceDraft;
  /** In the interface's language. */
  title?: string;
  collapsible?: boolean;
  defaultExpanded?: boolean;
  /** The custom line's variant and grid switch, where the screen's differ from the quotation's. */
  draftCustomVariantId?: string;
  draftCustomGridEnabled?: boolean;
  /** What the card does while a measure is typed. */
  editing?: Editing | null;
  /**
   * How much of the window's height the drawing may take. The card stays in sight, and a tall door would leave no room for
   * what lies under it.
   */
  drawingShare?: number;
  /** The price of all pieces, at the right of the measures, in a line as high as theirs. */
  besideMeasures?: ReactNode;
}

/** The card that draws the piece while it is being configured. Without width and height there is none. */
export function QuoteLivePreview({
  draftPiece,
  title = uiText('Diseño en vivo'),
  collapsible = false,
  defaultExpanded = true,
  draftCustomVariantId,
  draftCustomGridEnabled,
  editing = null,
  drawingShare = 0.28,
  besideMeasures,
}: QuoteLivePreviewProps) {
  const { state } = useQuote();
  const { settings } = useApp();
  const [expanded, setExpanded] = useState(defaultExpanded);
  const { height } = useWindowDimensions();
  const draft = useLastUnfrozen(draftPiece, editing !== null);
  const piece = useMemo(() => previewPiece(state, draft), [state, draft]);
  const { lineName, model: customModel } = useCustomPreview({
    widthCm: piece.ancho,
    heightCm: piece.alto,
    variantId: draftCustomVariantId,
    gridEnabled: draftCustomGridEnabled,
  });
  if (!(piece.ancho > 0 && piece.alto > 0)) return null;

  const folded = editing === 'folded';
  const drawn = !folded && (!collapsible || expanded);
  const product = lineName ?? previewProductLabel(piece);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!expanded);
  };
  const drawing = { piece, finishCatalog: settings.aluminumFinishes, maxHeight: height * drawingShare };
  return (
    <View className="overflow-hidden rounded-2xl border border-border bg-surface">
      {collapsible ? (
        <PressArea
          aria-label={uiText(expanded ? 'Contraer diseño en vivo' : 'Expandir diseño en vivo')}
          aria-expanded={expanded}
          onPress={toggle}
        >
          <CardHeader title={title} product={product} piece={piece} arrow={expanded ? 'expand-less' : 'expand-more'} />
        </PressArea>
      ) : (
        <View role="group" aria-label={uiText('Diseño en vivo siempre visible')}>
          <CardHeader title={title} product={product} piece={piece} besideMeasures={besideMeasures} />
        </View>
      )}
      {drawn ? (
        <View className="px-3 pb-3">
          {customModel ? (
            <CustomLineDiagram
              {...drawing}
              model={customModel}
              finishId={state.customFinishId ?? state.colorAluminio}
              interactive
            />
          ) : (
            <SmartPieceDiagram {...drawing} finishId={state.colorAluminio} compact />
          )}
        </View>
      ) : (
        <FoldedNote waiting={folded} />
      )}
    </View>
  );
}

function useLastUnfrozen(draft: PieceDraft | undefined, frozen: boolean): PieceDraft | undefined {
  const [held, setHeld] = useState(draft);
  if (!frozen && held !== draft) setHeld(draft);
  return frozen ? held : draft;
}

interface CardHeaderProps {
  title: string;
  product: string;
  piece: QuotePiece;
  arrow?: IconName;
  besideMeasures?: ReactNode;
}

function CardHeader({ title, product, piece, arrow, besideMeasures }: CardHeaderProps) {
  const colors = useColors();
  return (
    <View className="min-h-12 flex-row items-center gap-2 px-3 py-2">
      <Icon name="view-in-ar" size={22} color={colors.primary} />
      <View className="flex-1">
        <View className="flex-row items-center gap-2">
          <AppText look="label" className="flex-1">
            {title}
          </AppText>
          {besideMeasures ? (
            // Right above the price: beside the drawing of one piece it would pass for that piece's own.
            <Badge label={uiText('TOTAL')} color={colors.primary} />
          ) : (
            <Badge label={`● ${uiText('ACTIVO')}`} color={colors.success} />
          )}
        </View>
        <View className="flex-row items-center gap-2">
          {/* Cut short beside something else: the drawing has the measures too. */}
          <AppText look="caption" tone="muted" numberOfLines={besideMeasures ? 1 : undefined} className="flex-1">
            <AppText look="caption" tone="muted" className="capitalize">
              {product}
            </AppText>
            {` · ${previewMeasures(piece)}`}
          </AppText>
          {besideMeasures}
        </View>
      </View>
      {arrow ? <Icon name={arrow} size={24} color={colors.primary} /> : null}
    </View>
  );
}

function FoldedNote({ waiting }: { waiting: boolean }) {
  return (
    <View className="border-t border-border px-3 py-2">
      <AppText look="caption" tone="muted">
        {waiting
          ? uiText('Termina de capturar la medida para actualizar la pieza.')
          : uiText('La pieza continúa actualizándose con cada selección.')}
      </AppText>
    </View>
  );
}
