/*
 * Turns the result of a run into list rows and draws each as a card. `sheetRows` flattens the
 * groups of materials into one list, in which every row carries its material and its layout. The
 * card writes the measures as text and hands the layout to a drawing that brings centimetres to
 * points with a single scale. Pieces and remnants go through the same placing, so they line up in
 * the picture.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import type { GlassMaterialOptimization, GlassSheetLayout } from '@/lib/engine/glass/glass-sheet-types';

/**
 * The card is memoised on this object, and `sheetRows` makes new ones at each call. Drawn cards
 * are spared only while the caller keeps the rows it has.
 */
interface SheetRow {
  key: string;
  materialKey: string;
  /** From 1 in each material. */
  number: number;
  layout: GlassSheetLayout;
}

/**
 * The key joins the place of the group and that of the sheet, because numbers start over in each
 * material: the third sheet of the second group has key "1-2" and number 3. Without a result the
 * list is empty, not null.
 */
export const sheetRows = (result: GlassMaterialOptimization | null): SheetRow[] =>
  (result?.groups ?? []).flatMap(({ materialKey, result: { sheets } }, group) =>
    sheets.map((layout, index) => ({ key: `${group}-${index}`, materialKey, number: index + 1, layout })),
  );

/** One sheet to cut: its drawing, its panes and what is left. */
export const SheetCard = memo(function SheetCard({ row: { materialKey, number, layout } }: { row: SheetRow }) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const colors = useColors();
  // Areas come in square centimetres and are divided by 10,000 where they are shown. Pieces are
  // keyed by their id and remnants by their corner, so neither may repeat within a sheet.
  const { sheet, pieces, sobrantes } = layout;
  return (
    <View className="mt-3 gap-2 rounded-2xl border border-border bg-surface p-4">
      <AppText look="heading" role="heading">{`${materialKey} · ${t('optimizer.sheet')} ${number}`}</AppText>
      <AppText look="caption" tone="muted">
        {`${measure(sheet.base)} × ${measure(sheet.altura)} — ${pieces.length} piezas`}
      </AppText>
      <View className="flex-row flex-wrap gap-x-4">
        <AppText look="label" tone="success">{`Eficiencia: ${layout.efficiency}%`}</AppText>
        <AppText look="label" tone="error">{`Desperdicio: ${(layout.wasteArea / 10_000).toFixed(3)} m²`}</AppText>
      </View>
      <SheetDrawing layout={layout} />
      {pieces.map(({ pieceId, base, altura, rotated }) => (
        <AppText key={pieceId} look="caption">
          {`• ${measure(base)} × ${measure(altura)}${rotated ? ' (rotado)' : ''}`}
        </AppText>
      ))}
      {sobrantes.length > 0 ? (
        <View className="gap-0.5">
          <View className="flex-row items-center gap-1">
            <Icon name="crop-free" size={18} color={colors.warning} />
            <AppText look="label" tone="warning">
              Sobrantes
            </AppText>
          </View>
          {sobrantes.map(({ base, altura, area, x, y }) => (
            <AppText key={`${x}-${y}`} look="caption">
              {`${measure(base)} × ${measure(altura)} (${(area / 10_000).toFixed(4)} m²)`}
            </AppText>
          ))}
        </View>
      ) : null}
    </View>
  );
});

/** Points; the drawing fits into them whatever the sheet's shape. */
const LARGEST = { width: 280, height: 160 };

function SheetDrawing({ layout: { sheet, pieces, sobrantes } }: { layout: GlassSheetLayout }) {
  // The digits put after these colours below are their opacity in hexadecimal, 40 being about a
  // quarter. That works only while the theme gives colours as six hexadecimal digits.
  const colors = useColors();
  // Points per centimetre. The smaller ratio wins, so both sides fit: for 260 × 180 it is
  // min(1.077, 0.889) = 0.889, which draws about 231 × 160 points. One scale for both directions
  // keeps the proportions.
  const scale = Math.min(LARGEST.width / sheet.base, LARGEST.height / sheet.altura);
  // At a scale of 0.889 a piece 50 cm wide at x = 100 starts at 88.9 and is 43.4 points wide. A
  // strip of 2 cm would be left with 0.8 points and gets 2 instead.
  const place = ({ x, y, base, altura }: { x: number; y: number; base: number; altura: number }) => ({
    position: 'absolute' as const,
    left: x * scale,
    top: y * scale,
    // A point of air between neighbours; narrow strips stay visible.
    width: Math.max(base * scale - 1, 2),
    height: Math.max(altura * scale - 1, 2),
    borderWidth: 1,
  });
  // React Native counts the border into the width, hence the 2 points on top: one for each side.
  // Without them the outermost pieces would be clipped.
  return (
    // As large as the sheet, so that no glass is seen that isn't there; the border stands around it.
    <View
      aria-hidden
      className="self-start overflow-hidden border border-border"
      style={{ width: sheet.base * scale + 2, height: sheet.altura * scale + 2 }}
    >
      {pieces.map((piece) => (
        <View
          key={piece.pieceId}
          style={{ ...place(piece), borderColor: colors.primary, backgroundColor: `${colors.primary}40` }}
        />
      ))}
      {sobrantes.map((remnant) => (
        <View
          key={`${remnant.x}-${remnant.y}`}
          style={{
            ...place(remnant),
            borderStyle: 'dashed',
            borderColor: colors.warning,
            backgroundColor: `${colors.warning}30`,
          }}
        />
      ))}
    </View>
  );
}
