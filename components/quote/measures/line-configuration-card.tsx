/*
 * Lets the user pick one configuration of a custom line by its key, in one of two layouts. Lines
 * that know only leaf counts get short segments, the others get cards with room for a description.
 * The parent holds the chosen key and looks the configuration up again from what onChange reports.
 */
import { Segments } from '@/components/ui/choices';
import { OptionCard } from '@/components/ui/option-card';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { LineConfiguration } from './line-configurations';

interface LineConfigurationCardProps {
  configurations: readonly LineConfiguration[];
  /**
   * Undefined when no configuration is settled, as for a saved piece whose own is gone; no card is
   * then marked.
   */
  value: string | undefined;
  onChange: (key: string) => void;
  /** Of a line that knows its leaf counts only. */
  leavesOnly: boolean;
}

export function LineConfigurationCard({ configurations, value, onChange, leavesOnly }: LineConfigurationCardProps) {
  // With an empty list the title and the question still stand, but no segments are drawn.
  if (leavesOnly) {
    return (
      <SectionCard title={uiText('Configuración')} description={uiText('¿Cuántas hojas tiene la pieza?')}>
        {configurations.length > 0 ? (
          <Segments
            label={uiText('Configuración')}
            options={configurations.map(({ key, label }) => ({ value: key, label }))}
            value={value}
            onChange={onChange}
          />
        ) : null}
      </SectionCard>
    );
  }
  return (
    <SectionCard
      title={uiText('Configuración')}
      description={uiText('Selecciona la apertura y modulación definida por el usuario.')}
    >
      {configurations.map(({ key, label, description }) => (
        <OptionCard
          key={key}
          title={label}
          description={description}
          selected={key === value}
          onPress={() => onChange(key)}
        />
      ))}
    </SectionCard>
  );
}
