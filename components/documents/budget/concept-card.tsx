/*
 * Edits one concept of a budget: its description, quantity and unit price. Edits go up as partial
 * changes, and the concept comes back through the props. Once the price is above zero, a line
 * below shows either the amount or a warning that the concept is not counted.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { PriceField } from '@/components/ui/price-field';
import { QuantityField } from '@/components/ui/quantity-field';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { conceptAmount, hasDescription } from '@/lib/documents/budget/budget';
import type { BudgetConcept } from '@/lib/documents/types';
import { uiText } from '@/lib/localization/ui-text';

interface ConceptCardProps {
  concept: BudgetConcept;
  /** From 1. */
  position: number;
  /**
   * Holds only the keys that changed. The receiver merges them into the concept, whose id is never
   * part of a change made here.
   */
  onChange: (changes: Partial<BudgetConcept>) => void;
  /** Missing for the only concept. */
  onRemove?: () => void;
}

/**
 * Zero and an empty price field stand for each other: a stored 0 is passed on as null, which lets
 * the placeholder show, and an emptied field is stored as 0. Typing 250 sends { precioUnitario:
 * 250 }, clearing it sends { precioUnitario: 0 }, so the stored price remains a number. The
 * position is also part of the remove button's label, which tells the buttons of several cards
 * apart for a screen reader.
 */
export function ConceptCard({ concept, position, onChange, onRemove }: ConceptCardProps) {
  const { currencyCode } = useApp().settings.regionalConfig;
  return (
    <SectionCard
      title={`${uiText('Concepto')} ${position}`}
      aside={
        onRemove ? (
          <IconButton
            icon="delete-outline"
            tone="error"
            label={`${uiText('Eliminar concepto')} ${position}`}
            onPress={onRemove}
          />
        ) : null
      }
    >
      <TextField
        label={uiText('Descripción del concepto')}
        multiline
        value={concept.descripcion}
        onChangeText={(descripcion) => onChange({ descripcion })}
      />
      <View className="flex-row gap-3">
        <QuantityField className="flex-[2]" value={concept.cantidad} onChange={(cantidad) => onChange({ cantidad })} />
        <PriceField
          className="flex-[3]"
          label={`${uiText('Precio unitario')} (${currencyCode})`}
          suffix=""
          placeholder="0"
          value={concept.precioUnitario || null}
          onValueChange={(price) => onChange({ precioUnitario: price ?? 0 })}
        />
      </View>
      {concept.precioUnitario > 0 ? <ConceptAmount concept={concept} /> : null}
    </SectionCard>
  );
}

/** A price without a description would be on no paper, so it is in no total either. */
function ConceptAmount({ concept }: Pick<ConceptCardProps, 'concept'>) {
  const { money } = useFormats();
  return hasDescription(concept) ? (
    <AppText look="label" tone="success" className="text-right">
      {uiText('Importe: ')}
      {money(conceptAmount(concept))}
    </AppText>
  ) : (
    <AppText look="label" tone="warning" className="text-right">
      {uiText('Falta la descripción: no se suma.')}
    </AppText>
  );
}
