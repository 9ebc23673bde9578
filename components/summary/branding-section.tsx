/*
 * Shows the current brand name and subtitle in a card and lets the user change both in a sheet.
 * The card reads straight from the branding prop, while the sheet's fields read and write a draft,
 * so typing leaves the card as it was until the parent passes new branding. Saving hands the draft
 * to onSave, and closing only flips the local editing flag.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { useLocalization } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import type { DocumentBranding } from '@/lib/documents/types';

interface BrandingSectionProps {
  branding: DocumentBranding;
  /**
   * Receives the complete branding object, not just the field that changed. Its result is typed
   * unknown because it is awaited here but not read.
   */
  onSave: (branding: DocumentBranding) => Promise<unknown>;
}

/** The company's name and line at the head of every document. */
export function BrandingSection({ branding, onSave }: BrandingSectionProps) {
  const { t } = useLocalization();
  const [editing, setEditing] = useState(false);
  // Each field's setter spreads the held draft before putting in its own key. Without the spread,
  // typing a name would drop the subtitle from the draft.
  return (
    <SectionCard
      title={uiText('Personalizar PDF')}
      aside={
        <Button
          kind="secondary"
          icon="edit"
          label={t('common.edit')}
          spokenLabel={uiText('Editar nombre y subtítulo del PDF')}
          onPress={() => setEditing(true)}
          testID="open-branding-editor"
        />
      }
    >
      <View className="rounded-xl border border-border bg-background px-3 py-2.5">
        <AppText look="label" numberOfLines={1}>
          {branding.pdfBrandName}
        </AppText>
        <AppText look="caption" tone="muted" numberOfLines={1}>
          {branding.pdfBrandSubtitle}
        </AppText>
      </View>
      <EditorSheet
        title={uiText('Personalizar PDF')}
        subtitle={uiText('Los datos se guardarán para los siguientes documentos.')}
        closeLabel={uiText('Cerrar personalización PDF')}
        saveTestID="save-pdf-branding"
        visible={editing}
        onClose={() => setEditing(false)}
        value={branding}
        onSave={async (draft) => {
          // Waiting keeps the sheet's save callback pending until onSave settles, and a rejection
          // passes on to the sheet. Without the await, the callback would finish at once and a
          // failed save would not reach it.
          await onSave(draft);
        }}
      >
        {(draft, setDraft) => (
          <>
            <TextField
              autoFocus
              label={uiText('Nombre de empresa')}
              placeholder={uiText('Nombre de tu empresa')}
              returnKeyType="next"
              value={draft.pdfBrandName}
              onChangeText={(pdfBrandName) => setDraft((held) => ({ ...held, pdfBrandName }))}
              testID="pdf-company-floating-input"
            />
            <TextField
              label={uiText('Subtítulo')}
              placeholder={uiText('Ej: Aluminio Residencial')}
              returnKeyType="done"
              value={draft.pdfBrandSubtitle}
              onChangeText={(pdfBrandSubtitle) => setDraft((held) => ({ ...held, pdfBrandSubtitle }))}
              testID="pdf-subtitle-floating-input"
            />
          </>
        )}
      </EditorSheet>
    </SectionCard>
  );
}
