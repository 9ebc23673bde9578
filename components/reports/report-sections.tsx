/*
 * Lays out the operational report of a period as one scrolling page: the printable summary, the
 * choice of period, three headline tiles and four folding sections. The figures arrive ready in
 * `shown`; apart from adding up the pending purchases, the components here just format them.
 * Choosing a period calls `setPeriod`, which makes `useReport` build another report, and the page
 * redraws from that. The only state kept here is whether a section is folded.
 */
import { useState, type PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { FigureLine } from '@/components/ui/figure-line';
import { FigureTile } from '@/components/ui/figure-tile';
import { FoldingCard } from '@/components/ui/folding-card';
import { useWorkInks } from '@/components/ui/work-colors';
import { buildOperationalSummaryBackupDocument } from '@/lib/documents/backups/operational-summary-backup';
import type { OperationalReport } from '@/lib/finance/operational-report';
import type { FinanceCurrencySummary } from '@/lib/finance/types';
import type { InventoryState } from '@/lib/inventory/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { uiText } from '@/lib/localization/ui-text';
import { ReportBars } from './report-bars';
import type { ShownReport } from './use-report';

interface ReportSectionsProps {
  /**
   * Stands beside `shown`, which carries a record too, because that one may still be absent. The
   * printable document needs one that is there.
   */
  record: InventoryState;
  shown: ShownReport;
}

/** The whole business of a period on one page. */
export function ReportSections({ record, shown }: ReportSectionsProps) {
  // The inset is added to the page's own 24, so that the last section can scroll clear of the
  // system's bar: an inset of 34 gives 58 of padding.
  const { bottom } = useSafeAreaInsets();
  const inks = useWorkInks();
  // `history` is the full list, as `useReport` passes it on unfiltered. Only `report` is limited
  // to the period, so the printable document gets the same records whichever period is chosen.
  const { report, history, period, setPeriod } = shown;
  // There is no report as long as the record is absent. This return has to stay below the hooks
  // above, since React needs them called in the same order on each render.
  if (!report) return null;
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 16, paddingBottom: bottom + 24 }}>
      <OperationalBackupButton
        document={() => buildOperationalSummaryBackupDocument(record, history)}
        fileLabel="Operacion_Consolidada"
        subtitle={uiText('Resumen imprimible de toda la operación')}
      />
      <Segments
        label={uiText('Periodo')}
        options={[
          { value: '30d', label: uiText('30 días') },
          { value: '90d', label: uiText('90 días') },
          { value: 'all', label: uiText('Todo') },
        ]}
        value={period}
        onChange={setPeriod}
        ink={inks.accent}
      />
      <View className="flex-row gap-2">
        <FigureTile
          icon="description"
          value={String(report.totalQuotations)}
          label={uiText('Cotizaciones')}
          color={inks.underWay}
        />
        <FigureTile
          icon="precision-manufacturing"
          value={String(report.workOrders.inProduction)}
          label={uiText('En producción')}
          color={inks.partial}
        />
        <FigureTile
          icon="warning-amber"
          value={String(report.inventory.shortageRequirements)}
          label={uiText('Faltantes')}
          color={inks.alert}
        />
      </View>
      <Section title={uiText('Cotizaciones')} subtitle={`${report.totalQuotations} ${uiText('en el periodo')}`}>
        <ReportBars
          rows={[
            { label: uiText('Pendientes'), value: report.quotations.pendiente, color: 'waiting' },
            { label: uiText('Aprobadas'), value: report.quotations.aprobado, color: 'underWay' },
            { label: uiText('En proceso'), value: report.quotations.en_proceso, color: 'partial' },
            { label: uiText('Entregadas'), value: report.quotations.entregado, color: 'done' },
            { label: uiText('Canceladas'), value: report.quotations.cancelado, color: 'cancelled' },
          ]}
        />
      </Section>
      <Section title={uiText('Producción e instalación')} subtitle={uiText('Órdenes y cierres reales')}>
        <FigureGrid
          figures={[
            [uiText('Listas'), report.workOrders.ready],
            [uiText('En producción'), report.workOrders.inProduction],
            [uiText('Terminadas'), report.workOrders.completed],
            [uiText('Instaladas'), report.installations.installed],
            [uiText('Programadas'), report.installations.scheduled],
            [uiText('En instalación'), report.installations.inProgress],
          ]}
        />
      </Section>
      <Section title={uiText('Inventario y compras')} subtitle={uiText('Existencias, faltantes y desperdicio')}>
        <StockFigures report={report} />
      </Section>
      <Section title={uiText('Finanzas')} subtitle={uiText('Movimientos reales por moneda')}>
        {report.finances.map((summary) => (
          <CurrencyFigures key={summary.currency} {...summary} />
        ))}
        {report.finances.length === 0 ? (
          <AppText tone="muted">{uiText('Todavía no hay movimientos financieros reales.')}</AppText>
        ) : null}
      </Section>
    </ScrollView>
  );
}

/**
 * A folding card that starts open and keeps its own state, so folding one section leaves the
 * others alone. A change of period keeps the sections mounted, and with that whatever the user
 * folded. The subtitle is handed to the card as its summary.
 */
function Section({ title, subtitle, children }: PropsWithChildren<{ title: string; subtitle: string }>) {
  const [open, setOpen] = useState(true);
  return (
    <FoldingCard title={title} summary={subtitle} open={open} onToggle={() => setOpen(!open)}>
      {children}
    </FoldingCard>
  );
}

/**
 * Lays tiles out two to a row: each asks for at least 45% of the width, so two and their gap fit
 * and a third wraps. As the tiles also grow, a last one without a neighbour takes the whole row.
 * Six figures make three rows. The label is the React key and must be unique within a grid.
 */
function FigureGrid({ figures }: { figures: readonly (readonly [label: string, value: number])[] }) {
  const { accent } = useWorkInks();
  return (
    <View className="flex-row flex-wrap gap-2">
      {figures.map(([label, value]) => (
        <FigureTile
          key={label}
          value={String(value)}
          label={label}
          color={accent}
          className="min-w-[45%] flex-1 px-1"
        />
      ))}
    </View>
  );
}

/**
 * The most shortage lines drawn. With 14 shortages the first ten appear, in the order in which the
 * report lists them; nothing is sorted here.
 */
const MOST_SHORTAGES = 10;

/**
 * Pending purchases are the sum of three states: 2 requested, 3 ordered and 1 partial show as 6.
 * Waste is rounded to two decimals for display, so 3.456 reads "3.46 m". Shortage lines are keyed
 * by their place, which lets two with the same label stand in the list. Without shortages the
 * heading gives way to a sentence that says so.
 */
function StockFigures({ report: { inventory, purchases, waste, shortages } }: { report: OperationalReport }) {
  const { alert } = useWorkInks();
  return (
    <>
      <FigureGrid
        figures={[
          [uiText('Materiales'), inventory.activeItems],
          [uiText('Lotes'), inventory.lots],
          [uiText('Reservas'), inventory.reservations],
          [uiText('Compras pendientes'), purchases.requested + purchases.ordered + purchases.partial],
        ]}
      />
      <View className="flex-row gap-2">
        <FigureTile value={`${waste.linearMeters.toFixed(2)} m`} label={uiText('Desperdicio lineal')} color={alert} />
        <FigureTile
          value={`${waste.glassSquareMeters.toFixed(2)} m²`}
          label={uiText('Desperdicio de vidrio')}
          color={alert}
        />
      </View>
      {shortages.length > 0 ? (
        <AppText look="label">{uiText('Principales faltantes')}</AppText>
      ) : (
        <AppText tone="muted">{uiText('No hay faltantes en el periodo.')}</AppText>
      )}
      {shortages.slice(0, MOST_SHORTAGES).map(({ label, quantity }, place) => (
        <FigureLine key={place} label={label} value={String(quantity)} color={alert} />
      ))}
    </>
  );
}

/**
 * Shows one currency by itself: amounts of different currencies are not added together here. The
 * balance is taken as the summary gives it, not worked out from the two lines above it. A balance
 * of exactly zero gets the accent ink, and only a negative one the alert ink. The parent keys
 * these blocks by currency, so the report must hold one summary for each.
 */
function CurrencyFigures({ currency, income, expenses, balance }: FinanceCurrencySummary) {
  const inks = useWorkInks();
  return (
    <View className="gap-1 rounded-xl border border-border p-3">
      <AppText look="label" style={{ color: inks.accent }}>
        {currency}
      </AppText>
      <FigureLine label={uiText('Ingresos')} value={formatAmount(income, currency)} color={inks.done} />
      <FigureLine label={uiText('Egresos')} value={formatAmount(expenses, currency)} color={inks.alert} />
      <FigureLine
        label={uiText('Saldo operativo')}
        value={formatAmount(balance, currency)}
        color={balance >= 0 ? inks.accent : inks.alert}
      />
    </View>
  );
}
