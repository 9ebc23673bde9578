/*
 * Lays out a calculated piece: its costs, then its cuts, hardware and glass panes. The piece
 * arrives finished from the calculator hook; only the costs are worked out here, from the piece,
 * the entry and the app settings. Cuts and hardware go through the same small three-column table,
 * while each pane of glass gets a card of its own. Hardware and glass are left out altogether when
 * their lists are empty, but the cuts card is always drawn.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { HeadedGroup } from '@/components/ui/headed-group';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { calculateCosts, type CalculatorEntry } from '@/lib/custom-lines/v1/calculator';
import type { CustomLineV1, CustomPieceV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';

interface PieceResultProps {
  line: CustomLineV1;
  entry: CalculatorEntry;
  piece: CustomPieceV1;
}

/** What the piece costs, and what is cut and bought for it. */
export function PieceResult({ line, entry, piece }: PieceResultProps) {
  // Used for the hardware totals in the table; the cost summary formats its amounts with money
  // instead.
  const { wholeMoney } = useFormats();
  return (
    <>
      <HeadedGroup
        title={uiText('Resultado')}
        description={`${line.nombre} • ${entry.leaves} ${uiText('hojas •')} ${entry.base}×${entry.height} cm`}
      />
      <Costs entry={entry} piece={piece} />
      <SectionCard title={uiText('Cortes')}>
        <Table
          columns={[uiText('Perfil'), uiText('Medida'), uiText('Cant.')]}
          rows={piece.cortes.map(({ perfil, medida, cantidad }) => [perfil, medida.toFixed(1), String(cantidad)])}
        />
      </SectionCard>
      {piece.herrajes.length > 0 ? (
        <SectionCard title={uiText('Herrajes')}>
          <Table
            columns={[uiText('Concepto'), uiText('Cant.'), uiText('Total')]}
            rows={piece.herrajes.map(({ nombre, cantidad, total }) => [nombre, String(cantidad), wholeMoney(total)])}
          />
        </SectionCard>
      ) : null}
      {piece.vidrios.length > 0 ? (
        <HeadedGroup title={uiText('Vidrios')}>
          {piece.vidrios.map(({ etiqueta, ancho, alto, cantidad }) => (
            <View key={etiqueta} className="gap-0.5 rounded-2xl border border-border bg-surface p-4">
              <AppText look="label">{etiqueta}</AppText>
              <AppText>{`${ancho.toFixed(1)} × ${alto.toFixed(1)} cm • Cant: ${cantidad}`}</AppText>
            </View>
          ))}
        </HeadedGroup>
      ) : null}
    </>
  );
}

/**
 * The costs are calculated again on each render and kept nowhere, so a change in the settings
 * shows up without calculating the piece anew.
 */
function Costs({ entry, piece }: Pick<PieceResultProps, 'entry' | 'piece'>) {
  const { money } = useFormats();
  const costs = calculateCosts(piece, entry, useApp().settings);
  return (
    <SectionCard>
      <Cost label={uiText('Aluminio')}>{money(costs.aluminium)}</Cost>
      <Cost label={uiText('Vidrio')}>{money(costs.glass)}</Cost>
      <Cost label={uiText('Herrajes')}>{money(costs.hardware)}</Cost>
      <View className="flex-row justify-between border-t border-border pt-3">
        <AppText look="title">{uiText('TOTAL')}</AppText>
        <AppText look="title" tone="primary">
          {money(costs.total)}
        </AppText>
      </View>
    </SectionCard>
  );
}

/**
 * The amount comes in as children, already formatted as text.
 */
function Cost({ label, children }: PropsWithChildren<{ label: string }>) {
  return (
    <View className="flex-row justify-between">
      <AppText tone="muted">{label}</AppText>
      <AppText className="font-semibold">{children}</AppText>
    </View>
  );
}

/**
 * Exactly three texts, the name first. Numbers have to be turned into text before they get here: a
 * cut of 120 with quantity 2 becomes its profile name, '120.0' and '2'.
 */
type Row = readonly [name: string, string, string];

/**
 * The headings have the same Row type as the data, so a table cannot have more headings than
 * cells. Rows are keyed by their place because nothing in a Row has to be unique: two cuts may
 * share a profile name.
 */
function Table({ columns, rows }: { columns: Row; rows: readonly Row[] }) {
  return (
    <View role="table" className="gap-2">
      <TableRow cells={columns} isHead />
      {rows.map((cells, place) => (
        <TableRow key={place} cells={cells} />
      ))}
    </View>
  );
}

/**
 * Splits the name from the two figures. The name takes the width that is left and is held to one
 * line; the figures have a fixed width and are aligned right, which keeps the columns of separate
 * rows in line.
 */
function TableRow({ cells: [name, ...figures], isHead = false }: { cells: Row; isHead?: boolean }) {
  const look = isHead ? 'label' : 'body';
  const tone = isHead ? 'muted' : 'foreground';
  const role = isHead ? 'columnheader' : 'cell';
  return (
    <View role="row" className="flex-row gap-2">
      <AppText role={role} look={look} tone={tone} numberOfLines={1} className="flex-1">
        {name}
      </AppText>
      {figures.map((figure, place) => (
        <AppText key={place} role={role} look={look} tone={tone} className="w-16 text-right">
          {figure}
        </AppText>
      ))}
    </View>
  );
}
