/*
 * Lists the PDF designs as radio-like rows, with a switch for remembering the choice. The chosen
 * design belongs to the parent, while the remember flag lives in useRememberedDesign. That hook
 * reads the stored preference when the card appears and may call onChange with it, so the
 * selection can change without a tap. Later changes of either one are stored by the hook.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { useColors } from '@/components/ui/use-colors';
import { PDF_DESIGN_OPTIONS } from '@/lib/documents/themes';
import type { PdfDesignId, PdfTheme } from '@/lib/documents/types';
import { uiText } from '@/lib/localization/ui-text';
import { useRememberedDesign } from './use-remembered-design';

interface PdfDesignSelectorProps {
  /**
   * The design in use now. The hook also watches it and stores it when it changes, once storing is
   * allowed.
   */
  value: PdfDesignId;
  /** A state setter: the remembered design is read again when it changes. */
  onChange: (design: PdfDesignId) => void;
}

/** The look of the documents that the page makes. */
export const PdfDesignSelector = memo(function PdfDesignSelector({ value, onChange }: PdfDesignSelectorProps) {
  useTextsFollowLanguage();
  // Rows and switch have to go through chooseDesign and chooseRemember, not straight to onChange.
  // Both also allow storing, which stays off after a failed read until the user chooses something.
  const { remember, chooseDesign, chooseRemember } = useRememberedDesign(value, onChange);
  return (
    <SectionCard title={uiText('Diseño del PDF')}>
      {PDF_DESIGN_OPTIONS.map((theme) => (
        <DesignRow key={theme.id} theme={theme} selected={theme.id === value} onPress={() => chooseDesign(theme.id)} />
      ))}
      <SwitchRow
        label={uiText('Recordar este diseño para las próximas cotizaciones')}
        value={remember}
        onValueChange={chooseRemember}
      />
    </SectionCard>
  );
});

interface DesignRowProps {
  theme: PdfTheme;
  selected: boolean;
  onPress: () => void;
}

/**
 * Selection shows in the border, the faint fill and the radio icon, and pressedState receives it
 * as well. The small circle shows the accent of the row's own theme, whether selected or not. The
 * fill adds 14 in hex as alpha, 20/255 or about 8%, so the primary colour must have six digits.
 */
function DesignRow({ theme, selected, onPress }: DesignRowProps) {
  const colors = useColors();
  const label = uiText(theme.label);
  const description = uiText(theme.description);
  return (
    <PressArea
      aria-label={`${label}. ${description}`}
      {...pressedState(selected)}
      onPress={onPress}
      className="min-h-14 flex-row items-center gap-3 rounded-xl border px-3 py-2"
      style={{
        borderColor: selected ? colors.primary : colors.border,
        backgroundColor: selected ? `${colors.primary}14` : undefined,
      }}
    >
      <Icon
        name={selected ? 'radio-button-checked' : 'radio-button-unchecked'}
        color={selected ? colors.primary : colors.muted}
      />
      <View className="h-4 w-4 rounded-full border border-border" style={{ backgroundColor: theme.accent }} />
      <View className="flex-1">
        <AppText look="label">{label}</AppText>
        <AppText look="caption" tone="muted">
          {description}
        </AppText>
      </View>
    </PressArea>
  );
}
