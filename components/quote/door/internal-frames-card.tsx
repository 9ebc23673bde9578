/*
 * Collects the measures, leaf, profile, colour and glass of a rectangular frame in a local draft,
 * and lists the frames that the door already has. Each field merges its own value into the draft,
 * and nothing leaves the card until the button hands the whole draft to onAdd. The frames and the
 * selection belong to the parent: a pressed row reports only its id, and the list changes when new
 * props arrive.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Chips } from '@/components/ui/choices';
import { DecimalField, Field } from '@/components/ui/field';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { SectionCard } from '@/components/ui/section-card';
import { INTERNAL_FRAME_PROFILES } from '@/lib/engine/door-accessories';
import type { DoorInternalFrame, GlassType } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import type { FrameDraft } from '@/lib/quote-design/door-accessory-edits';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import { GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';
import { LeafChips } from './leaf-chips';

/**
 * Also read by FrameRow, which looks up the label of a stored profile here.
 */
const PROFILES = INTERNAL_FRAME_PROFILES.map(({ id, label }) => ({ value: id, label }));
/**
 * Built once, when the module loads, from the default finishes and not from the user's settings.
 */
const FINISHES = DEFAULT_ALUMINUM_FINISHES.map(({ id, name, renderHex }) => ({
  value: id,
  label: name,
  swatch: renderHex,
}));
const GLASS_TONES = GLASS_TYPES.map((tone) => ({ value: tone, label: GLASS_TYPE_LABELS[tone] }));

interface InternalFramesCardProps {
  leaves: number;
  /** Glass that the next frame starts with. */
  glassType: GlassType;
  frames: readonly DoorInternalFrame[];
  /**
   * An id that belongs to none of the frames marks no row.
   */
  selectedId: string | null;
  /**
   * Gets the draft as it stands. The card only keeps the measures at 1 cm or more; whether the
   * frame fits the leaf is checked in addFrame of useDoorAccessories.
   */
  onAdd: (draft: FrameDraft) => void;
  onSelect: (id: string) => void;
}

/** Framed lights inside the leaves. The draft keeps its values for the next one. */
export const InternalFramesCard = memo(function InternalFramesCard({
  leaves,
  glassType,
  frames,
  selectedId,
  onAdd,
  onSelect,
}: InternalFramesCardProps) {
  // The initializer runs on the first render only, so a glassType that changes later leaves the
  // draft alone. FIRST_FRAME is declared further down, which works because it is read while
  // rendering, after the module has loaded.
  const [draft, setDraft] = useState<FrameDraft>(() => ({ ...FIRST_FRAME, glassType }));
  // Merges into the held draft, not the rendered one, so two changes in the same batch don't
  // overwrite each other.
  const change = (values: Partial<FrameDraft>) => setDraft((held) => ({ ...held, ...values }));
  // An emptied measure counts as 0 and is raised to 1, as is 0.5, so no draft has a side of zero
  // or less.
  return (
    <SectionCard
      title="Marcos internos · cuadrados o rectángulos"
      description="Las medidas generan cuatro cortes reales. Pilastra ventana añade Junquillo Serie 1400 en ambos lados de cada tramo."
    >
      {/* On a narrow phone only one of the labels takes two lines. */}
      <View className="flex-row items-end gap-3">
        <DecimalField
          label="Ancho del marco (cm)"
          value={draft.widthCm}
          onValueChange={(value) => change({ widthCm: Math.max(1, value ?? 0) })}
          className="flex-1"
        />
        <DecimalField
          label="Alto del marco (cm)"
          value={draft.heightCm}
          onValueChange={(value) => change({ heightCm: Math.max(1, value ?? 0) })}
          className="flex-1"
        />
      </View>
      <Field label={uiText('Hoja')}>
        <LeafChips
          label={uiText('Hoja')}
          leaves={leaves}
          value={draft.leafIndex}
          onChange={(leafIndex) => change({ leafIndex })}
        />
      </Field>
      <Field label="Perfil">
        <Chips label="Perfil" options={PROFILES} value={draft.profile} onChange={(profile) => change({ profile })} />
      </Field>
      <Field label="Color independiente del Marco">
        <Chips
          label="Color independiente del Marco"
          options={FINISHES}
          value={draft.finishId}
          onChange={(finishId) => change({ finishId })}
        />
      </Field>
      <Field label="Vidrio interior">
        <Chips
          label="Vidrio interior"
          options={GLASS_TONES}
          value={draft.glassType}
          onChange={(tone) => change({ glassType: tone })}
        />
      </Field>
      <Button kind="secondary" icon="crop-square" label="Crear Marco a escala" onPress={() => onAdd(draft)} />
      {frames.map((frame, place) => (
        <FrameRow
          key={frame.id}
          frame={frame}
          number={place + 1}
          selected={frame.id === selectedId}
          onPress={() => onSelect(frame.id)}
        />
      ))}
      {frames.length > 0 ? (
        <AppText look="caption" tone="muted">
          {`${frames.length} vidrio(s) interior(es) se calcularán por sus medidas y tono.`}
        </AppText>
      ) : null}
    </SectionCard>
  );
});

/**
 * All of a draft but its glass. The card has no fields for the two ratios and the rotation, so
 * each frame it creates starts with 0.5, 0.5 and 0. The const assertion keeps the profile and the
 * finish as literal types instead of plain strings.
 */
const FIRST_FRAME = {
  leafIndex: 0,
  widthCm: 20,
  heightCm: 20,
  xRatio: 0.5,
  yRatio: 0.5,
  rotationDeg: 0,
  profile: 'intermedio',
  finishId: 'natural',
} as const;

interface FrameRowProps {
  frame: DoorInternalFrame;
  /**
   * Place in the list, from 1. It isn't stored, so the later frames move up when an earlier one
   * goes.
   */
  number: number;
  selected: boolean;
  onPress: () => void;
}

function FrameRow({ frame, number, selected, onPress }: FrameRowProps) {
  const profile = PROFILES.find(({ value }) => value === frame.profile)?.label;
  // The second frame, of 20 by 30, reads "Marco 2 · 20 × 30 cm".
  const size = `Marco ${number} · ${frame.widthCm} × ${frame.heightCm} cm`;
  // The stored leaf counts from 0 and the text from 1: leafIndex 0 is shown as leaf 1.
  const details = `${profile} · ${GLASS_TYPE_LABELS[frame.glassType]}${uiText(' · Hoja ')}${frame.leafIndex + 1}`;
  // The spoken label joins both visible lines. Selection changes only the colour of the border, so
  // the row keeps its size.
  return (
    <PressArea
      aria-label={`${size}. ${details}`}
      {...pressedState(selected)}
      onPress={onPress}
      className={`min-h-12 justify-center rounded-xl border px-3 py-2 ${selected ? 'border-primary' : 'border-border'}`}
    >
      <AppText look="label">{size}</AppText>
      <AppText look="caption" tone="muted">
        {details}
      </AppText>
    </PressArea>
  );
}
