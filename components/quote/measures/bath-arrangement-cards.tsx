/*
 * Offers the two leaf arrangements of a bath enclosure as cards and marks the one that equals
 * value. The component holds no state: a press hands the arrangement to onChange, and the mark
 * moves once the parent passes the new value back.
 */
import { OptionCard } from '@/components/ui/option-card';
import type { BathConfig } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { HeadedGroup } from '@/components/ui/headed-group';

interface BathArrangementCardsProps {
  value: BathConfig;
  onChange: (value: BathConfig) => void;
}

export function BathArrangementCards({ value, onChange }: BathArrangementCardsProps) {
  // Built inside the component so that uiText runs on each render, not once when the module loads.
  // The value doubles as the React key, so it must stay unique.
  const arrangements: { value: BathConfig; title: string; description: string }[] = [
    {
      value: 'fijo_corredizo',
      title: uiText('Fijo + Corredizo'),
      description: uiText('1 hoja fija y 1 hoja corrediza'),
    },
    {
      value: 'corredizo_corredizo',
      title: uiText('Corredizo + Corredizo'),
      description: uiText('2 hojas corredizas'),
    },
  ];
  return (
    <HeadedGroup title={uiText('Configuración de hojas')}>
      {arrangements.map((arrangement) => (
        <OptionCard
          key={arrangement.value}
          title={arrangement.title}
          description={arrangement.description}
          selected={arrangement.value === value}
          onPress={() => onChange(arrangement.value)}
        />
      ))}
    </HeadedGroup>
  );
}
