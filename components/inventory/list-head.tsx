/*
 * Builds what stands above the materials: stock figures, backup, ways to add a material, help,
 * leftover minimums and the filters. It reads the figures and settings from the record, and the
 * filter and the actions from the inventory object. The filters are controlled: a typed text or a
 * chosen category goes out through changeFilter and is shown once it comes back in filter.
 * Minimums take another path, through change, and their panel folds only after that save has
 * succeeded.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { ChipRow } from '@/components/ui/choices';
import { FoldingCard } from '@/components/ui/folding-card';
import { QuickHelpCard } from '@/components/ui/quick-help-card';
import { SearchBox } from '@/components/ui/search-box';
import { useWorkInks } from '@/components/ui/work-colors';
import { buildInventoryBackupDocument } from '@/lib/documents/backups/inventory-backup';
import { updateInventorySettings } from '@/lib/inventory/settings';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { CATEGORIES } from './categories';
import { MaterialButtons } from './material-buttons';
import { RemnantSettingsEditor } from './remnant-settings-editor';
import { StockSummary } from './stock-summary';
import type { Inventory } from './use-inventory';

interface ListHeadProps {
  record: InventoryState;
  inventory: Inventory;
}

/**
 * The backup gets a function, so its document is built when that function is called and not on
 * each render. Saving the minimums likewise passes an updater to change, which works on the state
 * it is handed instead of the record captured by this render.
 */
export function ListHead({ record, inventory }: ListHeadProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  // Both filter controls send changeFilter only their own field, either searchText or category, so
  // the other one has to survive the call.
  const { filter, changeFilter, materials, customProfiles, openDialog, change } = inventory;
  return (
    <View className="gap-3">
      <StockSummary record={record} />
      <OperationalBackupButton
        document={() => buildInventoryBackupDocument(record)}
        fileLabel="Inventario"
        subtitle={uiText('Existencias, lotes y movimientos')}
      />
      <MaterialButtons customProfiles={customProfiles} onPress={openDialog} />
      <InventoryHelp />
      <RemnantPanel
        settings={record.settings}
        onSave={(settings) => change((state) => updateInventorySettings(state, settings))}
      />
      <SearchBox
        hint={uiText('Buscar nombre, línea o acabado')}
        value={filter.searchText}
        onChange={(searchText) => changeFilter({ searchText })}
      />
      <ChipRow
        label={uiText('Categoría')}
        options={CATEGORIES}
        value={filter.category}
        onChange={(category) => changeFilter({ category })}
        ink={accent}
      />
      <AppText look="caption" tone="muted" role="status">
        {`${materials.length} materiales disponibles en el catálogo`}
      </AppText>
    </View>
  );
}

/**
 * Asks for its texts while rendering, not in a module constant, so that a later render looks them
 * up again.
 */
function InventoryHelp() {
  return (
    <QuickHelpCard
      title={uiText('Ayuda rápida de Inventario')}
      summary={uiText('Cómo registrar existencias sin perder el control.')}
      testID="quick-help-inventory"
      items={[
        {
          question: uiText('¿Por dónde empiezo?'),
          answer: uiText(
            'Busca el material existente, ábrelo y usa “Agregar existencia” para registrar barras, retazos, hojas, tramos o piezas.',
          ),
        },
        {
          question: uiText('¿Cuándo uso Nuevo material?'),
          answer: uiText(
            'Sólo cuando el insumo no está en el catálogo. Para perfiles de líneas personalizadas, revisa primero “Vínculos custom”.',
          ),
        },
        {
          question: uiText('¿Qué pasa al aprobar una cotización?'),
          answer: uiText(
            'El sistema reserva los materiales relacionados. El descuento real se registra al iniciar la producción, junto con retazos, desperdicio o ajustes.',
          ),
        },
      ]}
    />
  );
}

/**
 * Borrows its props from the editor's own signature, so a change there shows up here as a type
 * error. The summary is made from the saved settings, not from what is being typed: 30, 20 and 40
 * read "Aluminio 30 cm · Vidrio 20 × 40 cm" until a save brings new settings.
 */
function RemnantPanel({ settings, onSave }: Parameters<typeof RemnantSettingsEditor>[0]) {
  // Starts folded, and is kept here because no other part of the head needs it.
  const [open, setOpen] = useState(false);
  const { minimumAluminumRemnantCm, minimumGlassRemnantWidthCm, minimumGlassRemnantHeightCm } = settings;
  return (
    <FoldingCard
      icon="tune"
      title={uiText('Sobrantes reutilizables')}
      summary={`Aluminio ${minimumAluminumRemnantCm} cm · Vidrio ${minimumGlassRemnantWidthCm} × ${minimumGlassRemnantHeightCm} cm`}
      open={open}
      onToggle={() => setOpen(!open)}
    >
      <RemnantSettingsEditor
        settings={settings}
        onSave={async (minimums) => {
          // Has to be awaited before folding. When the save rejects, the next line is skipped and
          // the error goes on to the editor's own catch, which shows it in the panel that is still
          // open. Without the await the panel would fold at once and that catch would miss the
          // failure.
          await onSave(minimums);
          setOpen(false);
        }}
      />
    </FoldingCard>
  );
}
