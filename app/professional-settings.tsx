/*
 * Renders the screen where the numeric cut adjustments are edited, with one card for each entry of
 * PROFESSIONAL_SECTIONS. What useProfessionalSettings returns drives it: its texts go down into
 * the cards, and typing, committing, resetting, saving and leaving come back up as calls on the
 * same object. The screen's own state is limited to which card is open. Saving sits in the footer
 * and the factory reset at the end of the page, both outside the cards because they don't belong
 * to a single section.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ProfessionalSectionCard } from '@/components/settings/professional/professional-section-card';
import { useProfessionalSettings } from '@/components/settings/professional/use-professional-settings';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { PROFESSIONAL_SECTIONS } from '@/lib/settings/professional-sections';

/** The cut adjustments, in the Spanish of the aluminium trade in every language: a wrong word here costs a bar. */
export default function ProfessionalSettingsScreen() {
  // The back button goes through askToLeave instead of navigating directly, so the hook decides
  // whether the screen may close. While saving is true the button is disabled, which keeps a
  // second press from starting another save over the first.
  const adjustments = useProfessionalSettings();
  // Holds the id of the open section, or null when none is. Since it is a single id, opening one
  // card closes the other; toggling the open card stores null.
  const [openSection, setOpenSection] = useState<string | null>(null);
  return (
    <ScrollPage
      title="Config. Profesional"
      onBack={adjustments.askToLeave}
      footer={
        <Button
          icon="save"
          label={adjustments.saving ? 'GUARDANDO...' : 'GUARDAR CAMBIOS'}
          disabled={adjustments.saving}
          onPress={adjustments.save}
        />
      }
    >
      <View className="gap-1">
        <AppText look="title" role="heading">
          CONFIGURACIÓN PROFESIONAL
        </AppText>
        <AppText tone="muted">Integra tu experiencia al sistema.</AppText>
      </View>
      <Notice
        tone="warning"
        icon="warning"
        text="Recomendado para usuarios con experiencia en fabricación de cancelería de aluminio."
      />
      <Notice text="Los operadores están protegidos. Sólo puedes editar la magnitud numérica de parámetros que ya consumen los motores estándar." />
      {PROFESSIONAL_SECTIONS.map((section) => (
        <ProfessionalSectionCard
          key={section.id}
          section={section}
          texts={adjustments.texts}
          open={section.id === openSection}
          onToggle={() => setOpenSection(section.id === openSection ? null : section.id)}
          onType={adjustments.type}
          onCommit={adjustments.commit}
          onReset={() => adjustments.resetSection(section.id, section.title)}
        />
      ))}
      <Button kind="danger" icon="restore" label="RESTAURAR VALORES DE FÁBRICA" onPress={adjustments.resetAll} />
    </ScrollPage>
  );
}
