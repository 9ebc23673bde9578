/*
 * Draws a muntin design with plain views instead of SVG: a row of leaves, each split into equal
 * cells by flex. The lines are the right and bottom borders of those cells, so no positions are
 * calculated. Being memoised, it renders again only when a prop changes by shallow comparison.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { getCustomGridPreviewLayout } from '@/lib/diagrams/grid-preview-layout';
import type { CustomGridTemplatePreviewProps } from '@/lib/diagrams/types';

/** A small picture of a muntin design, over every leaf or over one. */
export const CustomGridTemplatePreview = memo(function CustomGridTemplatePreview({
  leafCount,
  template,
  accent = '#FF8A1F',
  profileColor = '#64748B',
  compact = false,
  singleLeaf = false,
}: CustomGridTemplatePreviewProps) {
  const { columns, rows, leaves } = getCustomGridPreviewLayout(template, leafCount, singleLeaf);
  const lineWidth = compact ? 1 : 1.5;
  // Screen readers get one image with one label: 3 columns, 2 rows and 2 leaves read "Cuadrícula 3
  // por 2 en 2 hojas", and a single leaf drops the ending. Those 3 columns show two upright lines,
  // on the right of cells 1 and 2.
  return (
    <View
      accessible
      role="img"
      aria-label={`Cuadrícula ${columns} por ${rows}${leaves > 1 ? ` en ${leaves} hojas` : ''}`}
      className={`w-full flex-row justify-center ${compact ? 'h-[78px] gap-1' : 'h-[124px] gap-1.5'}`}
    >
      {numbersTo(leaves).map((leaf) => (
        <View
          key={leaf}
          className="min-w-0 flex-1 rounded-[3px] border-[3px] bg-[#DFF5F7] p-0.5"
          style={{ borderColor: profileColor }}
        >
          {numbersTo(rows).map((row) => (
            <View key={row} className="flex-1 flex-row">
              {numbersTo(columns).map((column) => (
                <View
                  key={column}
                  className="flex-1"
                  style={{
                    borderColor: accent,
                    // Lines lie between the cells only, never on the leaf's frame.
                    borderRightWidth: column < columns ? lineWidth : 0,
                    borderBottomWidth: row < rows ? lineWidth : 0,
                  }}
                />
              ))}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
});

/**
 * Counts from 1, so that `column < columns` is false for the last cell alone: 3 gives 1, 2, 3.
 * Zero gives an empty list and draws nothing.
 */
const numbersTo = (count: number): number[] => Array.from({ length: count }, (_, index) => index + 1);
