/*
 * Floats a button over the quotation screens that unfolds what was measured for the opening being
 * quoted. The reference comes from the quote state and the path decides whether it shows.
 * `ProjectOpeningReference` holds the open state, `FloatingPlace` works out the room from the
 * window and its safe area, and the card lists the fields that have something in them. Nothing
 * here writes back to the quotation.
 */
import { usePathname } from 'expo-router';
import { useState, type ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOpeningMeasures } from '@/components/projects/use-opening-measures';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { PictureRow } from '@/components/ui/picture-row';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { OpeningReference } from '@/lib/projects/types';

/** What was measured on site, at hand over every step of the quotation for it. It changes nothing of the piece. */
export function ProjectOpeningReference() {
  const reference = useQuote().state.openingReference;
  // Compares the beginning of the path, so the steps below `/quote` count as well.
  const quoting = usePathname().startsWith('/quote');
  // Outlives a visit to another screen as long as this component stays mounted: it then draws
  // nothing but keeps its state.
  const [open, setOpen] = useState(false);
  const openingId = reference?.openingId;
  const [seenId, setSeenId] = useState(openingId);
  // Folds the card when the opening changes or goes away, so that another opening's data doesn't
  // unfold unasked. Setting state while drawing makes React draw again before its children, so the
  // old open state isn't seen with the new reference, as it could be with an effect. `seenId` must
  // be set too, or the condition would stay true and the drawing would loop.
  if (openingId !== seenId) {
    setSeenId(openingId);
    setOpen(false);
  }
  // Has to stay below the hooks, which React needs in the same order on each draw.
  if (!reference || !quoting) return null;
  return (
    <FloatingPlace>
      <ReferenceButton open={open} onPress={() => setOpen(!open)} />
      {open ? <ReferenceCard reference={reference} /> : null}
    </FloatingPlace>
  );
}

/** The right side under the title bar. Its empty part lets touches through to the screen. */
function FloatingPlace({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  // Leaves 54 under the safe area but starts no higher than 68: an inset of 20 gives 74, one of 0
  // gives 68. The width keeps 12 free on both sides and stops at 380, so a window 360 wide without
  // side insets gives 336. The height limit takes the same `top` off, so change the two together.
  const top = Math.max(insets.top + 54, 68);
  return (
    <View
      pointerEvents="box-none"
      className="absolute items-end gap-1.5"
      style={{
        top,
        right: insets.right + 12,
        width: Math.min(width - insets.left - insets.right - 24, 380),
        maxHeight: height - top - insets.bottom - 12,
        zIndex: 5000,
        elevation: 20,
      }}
    >
      {children}
    </View>
  );
}

function ReferenceButton({ open, onPress }: { open: boolean; onPress: () => void }) {
  // Called for its effect alone: `uiText` is a plain function and can't make the button draw again
  // when the language changes.
  useTextsFollowLanguage();
  const { background } = useColors();
  // Read out as well as drawn, so a screen reader still gets the whole text where the single line
  // is shortened.
  const label = uiText('Datos del levantamiento');
  return (
    <PressArea aria-label={label} aria-expanded={open} onPress={onPress} className="min-h-12 justify-center">
      <View
        className="min-h-[38px] max-w-[230px] flex-row items-center gap-1 rounded-full border bg-primary px-2.5"
        style={{ borderColor: background }}
      >
        <Icon name="architecture" size={18} color={background} />
        <AppText look="caption" tone="onFill" numberOfLines={1} adjustsFontSizeToFit className="shrink font-bold">
          {label}
        </AppText>
        <Icon name={open ? 'expand-less' : 'expand-more'} size={20} color={background} />
      </View>
    </PressArea>
  );
}

function ReferenceCard({ reference }: { reference: OpeningReference }) {
  // Must be a colour of six hex digits: the badge below appends `18` as its opacity, which is 24
  // of 255 or about 9 %.
  const { primary } = useColors();
  const { quantity, photoUris } = reference;
  // The hook gives back a function, which is applied to the reference at once. Where it finds no
  // measures the text takes their place and the quantity still follows: "Medidas pendientes · x2".
  const measures = useOpeningMeasures()(reference) ?? 'Medidas pendientes';
  return (
    <View className="w-full shrink overflow-hidden rounded-2xl border border-border bg-surface">
      <View className="flex-row items-center gap-3 border-b border-border p-3">
        <View className="flex-1">
          <AppText look="heading" role="heading" numberOfLines={1}>
            {reference.projectTitle}
          </AppText>
          <AppText look="label" tone="primary" numberOfLines={1}>
            {reference.label}
          </AppText>
        </View>
        <View
          className="flex-row items-center gap-1 rounded-full px-2.5 py-1"
          style={{ backgroundColor: `${primary}18` }}
        >
          <Icon name="visibility" size={16} color={primary} />
          <AppText look="caption" className="font-bold">
            {uiText('Sólo lectura')}
          </AppText>
        </View>
      </View>
      <ScrollView nestedScrollEnabled className="max-h-[360px]" contentContainerClassName="gap-3 p-3">
        <ReferenceField label={uiText('Medida levantada')} value={`${measures} · x${quantity}`} />
        <ReferenceField label={uiText('Ubicación')} value={reference.location} />
        <ReferenceField label={uiText('Línea / producto registrado')} value={reference.productHint} />
        <ReferenceField label="Apertura" value={reference.openingHint} />
        <ReferenceField label={uiText('Color / acabado')} value={reference.finishNotes} />
        <ReferenceField label={uiText('Vidrio / relleno')} value={reference.glassNotes} />
        <ReferenceField label={uiText('Cuadrícula, fijos y combinación')} value={reference.gridNotes} />
        <ReferenceField label={uiText('Instalación')} value={reference.installationNotes} />
        <ReferenceField label={uiText('Responsable')} value={reference.technician} />
        <ReferenceField label={uiText('Fecha de visita')} value={reference.visitDate} />
        <ReferenceField label={uiText('Notas generales')} value={reference.generalNotes} />
        {photoUris.length > 0 ? (
          <View className="gap-1">
            <Caption text={uiText('Fotografías')} />
            <PictureRow uris={photoUris} label={uiText('Fotografías')} width={86} height={64} />
          </View>
        ) : null}
        <Notice
          tone="warning"
          icon="info-outline"
          text={uiText('Esta referencia no modifica la pieza. Configura la cotización normalmente.')}
        />
      </ScrollView>
    </View>
  );
}

/** What wasn't noted on site leaves no gap. */
function ReferenceField({ label, value }: { label: string; value: string }) {
  // Blanks count as empty, so a note of two spaces shows neither caption nor value. The value must
  // be a string, as null has no `trim`.
  if (!value.trim()) return null;
  return (
    <View>
      <Caption text={label} />
      <AppText>{value}</AppText>
    </View>
  );
}

/**
 * Shared by the fields and the photographs, so that both kinds of heading look alike.
 */
const Caption = ({ text }: { text: string }) => (
  <AppText look="caption" tone="muted" className="font-bold uppercase">
    {text}
  </AppText>
);
