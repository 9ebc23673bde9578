/*
 * Lets the user pick which fixed panes accompany a door, one card for each design. The chosen
 * design belongs to the parent and changes through onChange; the component itself only remembers
 * the design it was first rendered with. That memory decides whether a design marked as earlier is
 * still listed.
 */
import { useState } from 'react';
import type { IconName } from '@/components/ui/icon';
import { OptionCard } from '@/components/ui/option-card';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { DoorDesign } from '@/lib/quote/door-panels';

interface DoorDesignCardProps {
  value: DoorDesign;
  onChange: (value: DoorDesign) => void;
}

/** Fixed panes beside and above the door, in the same opening. */
export function DoorDesignCard({ value, onChange }: DoorDesignCardProps) {
  // Never set again, so it keeps the first design after value moves on. A piece opened with
  // 'dos_laterales' goes on showing that card after another is pressed, and the user can return to
  // it; a piece opened with 'antepecho' sees five of the six designs.
  const [atFirst] = useState(value);
  return (
    <SectionCard
      title={uiText('Diseño Compuesto')}
      description={uiText('Selecciona si la puerta lleva fijos laterales o antepecho')}
    >
      {doorDesigns()
        .filter(({ design, earlier }) => !earlier || design === atFirst)
        .map(({ design, label, description, icon }) => (
          <OptionCard
            key={design}
            title={label}
            description={description}
            icon={icon}
            selected={design === value}
            onPress={() => onChange(design)}
          />
        ))}
    </SectionCard>
  );
}

interface DoorDesignText {
  design: DoorDesign;
  label: string;
  description: string;
  icon: IconName;
  /** No longer offered, but stored pieces have it. */
  earlier?: boolean;
}

/**
 * A function, so uiText runs at each render. It may stand below the component because it is called
 * only while rendering, when the module has been evaluated. The order here is the order of the
 * cards.
 */
const doorDesigns = (): DoorDesignText[] => [
  {
    design: 'sin_fijo',
    label: uiText('Solo Puerta'),
    description: uiText('Sin fijos adicionales'),
    icon: 'door-front',
  },
  {
    design: 'antepecho',
    label: 'Antepecho',
    description: uiText('Fijo superior (antepecho)'),
    icon: 'vertical-align-top',
  },
  {
    design: 'fijo_lateral',
    label: uiText('Fijo Lateral'),
    description: uiText('Un fijo lateral'),
    icon: 'vertical-split',
  },
  {
    design: 'fijo_lateral_antepecho',
    label: uiText('Fijo Lateral + Antepecho'),
    description: uiText('Fijo lateral + fijo superior'),
    icon: 'dashboard',
  },
  {
    design: 'dos_laterales',
    label: uiText('2 Laterales'),
    description: uiText('Fijo izq + fijo der'),
    icon: 'view-column',
    earlier: true,
  },
  {
    design: 'dos_laterales_antepecho',
    label: uiText('2 Laterales + Antepecho'),
    description: uiText('Fijo izq + fijo der + antepecho'),
    icon: 'view-column',
  },
];
