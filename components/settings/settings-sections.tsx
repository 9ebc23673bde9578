import { useLocalSearchParams } from 'expo-router';
import { memo, useCallback, useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { FoldingCard } from '@/components/ui/folding-card';
import { routeParam } from '@/components/ui/route-param';
import { SETTINGS_SECTIONS, type SettingsSection } from './section-list';

/** The cards that open at their headers, any number together. */
export function SettingsSections() {
  const section = routeParam(useLocalSearchParams<{ section?: string }>().section);
  const [open, setOpen] = useState<Readonly<Record<string, boolean>>>({
    // Who comes for a line's costs finds them without a swipe.
    international: section !== 'custom_lines',
    custom_lines: section === 'custom_lines',
  });
  const toggleSection = useCallback((id: string) => setOpen((current) => ({ ...current, [id]: !current[id] })), []);
  return SETTINGS_SECTIONS.map((each) => (
    <Section key={each.id} section={each} open={open[each.id] ?? false} onToggle={toggleSection} />
  ));
}

interface SectionProps {
  section: SettingsSection;
  open: boolean;
  onToggle: (id: string) => void;
}

/** Remembered, or opening one would draw the fields of all others again. */
const Section = memo(function Section({ section, open, onToggle }: SectionProps) {
  const { t } = useLocalization();
  const { id, icon, title, accented, Content } = section;
  return (
    <FoldingCard icon={icon} title={title(t)} accented={accented} open={open} onToggle={() => onToggle(id)}>
      <Content />
    </FoldingCard>
  );
});
