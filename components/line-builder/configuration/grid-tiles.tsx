/*
 * Draws grid designs as rows of small tiles: one row of presets to add and one of the designs that
 * a configuration already has. Both rows are built from the same scrolling frame and the same
 * tile. No choice is kept here: a press hands the spaces or the template's id to onChoose, and the
 * chosen id comes back as a prop.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import { CustomGridTemplatePreview } from '@/components/diagrams/grid-template-preview';
import { AppText } from '@/components/ui/app-text';
import { Field } from '@/components/ui/field';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { CUSTOM_GRID_TEMPLATE_PRESETS, gridTemplateLabel } from '@/lib/custom-lines/grid-templates';
import type { CustomGridTemplate } from '@/lib/custom-lines/types';

/**
 * Taken from the preset list, so it follows that list. Stored templates are passed as spaces too
 * and must therefore keep fitting this type.
 */
export type GridSpaces = (typeof CUSTOM_GRID_TEMPLATE_PRESETS)[number];

/** The designs that can be added. */
export function GridPresets({ onChoose }: { onChoose: (spaces: GridSpaces) => void }) {
  const { primary } = useColors();
  return (
    <TileRow label="Agregar plantilla">
      {CUSTOM_GRID_TEMPLATE_PRESETS.map((spaces) => {
        // Also the key of the tile, so two presets must not have the same label.
        const label = gridTemplateLabel(spaces);
        return <Tile key={label} label={label} spaces={spaces} color={primary} onPress={() => onChoose(spaces)} />;
      })}
    </TileRow>
  );
}

interface GridTemplatesProps {
  templates: readonly CustomGridTemplate[];
  chosenId: string;
  onChoose: (templateId: string) => void;
}

/** Those that the configuration has. */
export function GridTemplates({ templates, chosenId, onChoose }: GridTemplatesProps) {
  // Here the colour marks the choice: primary for the chosen drawing, muted for the others.
  // Presets have no choice and are all drawn in primary.
  const { primary, muted } = useColors();
  return (
    <TileRow label="Plantillas configuradas">
      {templates.map((template) => (
        <Tile
          key={template.id}
          label={template.name || gridTemplateLabel(template)}
          spaces={template}
          color={template.id === chosenId ? primary : muted}
          chosen={template.id === chosenId}
          onPress={() => onChoose(template.id)}
        />
      ))}
    </TileRow>
  );
}

/** Scrolls sideways to the edges of the page. */
function TileRow({ label, children }: PropsWithChildren<{ label: string }>) {
  // The negative margin cancels the page's padding of 4, and the same padding inside the row puts
  // it back. The first tile thus lines up with the label, while scrolled tiles run to the edge.
  return (
    <Field label={label}>
      <ScrollView
        horizontal
        role="group"
        aria-label={label}
        showsHorizontalScrollIndicator={false}
        className="-mx-4"
        contentContainerClassName="gap-2 px-4"
        {...keyboardScrolling}
      >
        {children}
      </ScrollView>
    </Field>
  );
}

interface TileProps {
  label: string;
  spaces: GridSpaces;
  color: string;
  /** Given for designs of which one is chosen. */
  chosen?: boolean;
  /**
   * What is handed on is up to the row: its closure already holds the spaces or the id, so the
   * tile passes nothing.
   */
  onPress: () => void;
}

/**
 * Leaving chosen out differs from false: a preset then gets no pressed state at all, while an
 * unchosen design is still marked as one that can be chosen.
 */
function Tile({ label, spaces, color, chosen, onPress }: TileProps) {
  // The tint adds 14 to the primary colour as hexadecimal opacity, 20 of 255 or about 8 %, so
  // primary has to be a six-digit hex colour.
  const { primary, border, surface } = useColors();
  return (
    <PressArea
      aria-label={label}
      {...(chosen === undefined ? {} : pressedState(chosen))}
      onPress={onPress}
      className="w-24 items-center gap-1 rounded-xl border p-2"
      style={
        chosen
          ? { borderColor: primary, backgroundColor: `${primary}14` }
          : { borderColor: border, backgroundColor: surface }
      }
    >
      <CustomGridTemplatePreview template={spaces} leafCount={1} accent={color} compact singleLeaf />
      <AppText look="label" className="text-center">
        {label}
      </AppText>
    </PressArea>
  );
}
