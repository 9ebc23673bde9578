/*
 * Draws the sample pieces or custom lines of one set, each in a region named by its title, so that
 * a test can find a single drawing. The address gives the starting set and may narrow it to one
 * title; the controls then change the set, the size and the theme. Pieces and custom lines have
 * different diagrams, so they are filtered into two lists.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { CustomLineDiagram } from '@/components/diagrams/custom-line-diagram';
import { SmartPieceDiagram } from '@/components/diagrams/smart-piece-diagram';
import { useThemeContext } from '@/components/providers/theme-provider';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { ScrollPage } from '@/components/ui/scroll-page';
import { SwitchRow } from '@/components/ui/switch-row';
import { drawnLines } from '@/e2e/drawn-lines';
import { drawnPieces } from '@/e2e/drawn-pieces';

/**
 * Shares the choice with the keys of `drawnPieces`, so no set there may have this name, or both
 * lists would show at once.
 */
const OWN_LINES = 'Propias';

/**
 * Every kind of piece, finish and glass, large as on its own page and small as in the live drawing of the wizard.
 * `?piece=` and a title shows that piece alone, `?set=` says what to start with.
 */
export default function DiagramsStage() {
  // The theme belongs to the whole app, so the switch changes more than this page.
  const { colorScheme, setColorScheme } = useThemeContext();
  const { piece: only, set: first = 'Piezas' } = useLocalSearchParams<{ piece?: string; set?: string }>();
  // The address counts only for the first render; after that the choice is kept here.
  const [set, setSet] = useState(first);
  const [compact, setCompact] = useState(false);
  // Filters within the chosen set: a title from another set shows nothing unless `?set=` names
  // that one too.
  const isShown = ({ title }: { title: string }) => !only || title === only;
  // An unknown set, or the custom lines, gives an empty list instead of an error.
  const shown = drawnPieces[set]?.filter(isShown) ?? [];
  const lines = set === OWN_LINES ? drawnLines.filter(isShown) : [];
  return (
    <ScrollPage title="Dibujos de piezas">
      <Segments
        label="Qué mostrar"
        options={[...Object.keys(drawnPieces), OWN_LINES].map((value) => ({ value, label: value }))}
        value={set}
        onChange={setSet}
      />
      <SwitchRow label="Pequeños" value={compact} onValueChange={setCompact} />
      <SwitchRow
        label="Modo oscuro"
        value={colorScheme === 'dark'}
        onValueChange={(dark) => setColorScheme(dark ? 'dark' : 'light')}
      />
      {shown.map(({ title, piece }) => (
        <View key={title} role="region" aria-label={title} className="gap-1">
          <AppText look="label">{title}</AppText>
          <SmartPieceDiagram piece={piece} finishId={piece.colorAluminio ?? 'natural'} compact={compact} />
        </View>
      ))}
      {lines.map(({ title, diagram }) => (
        <View key={title} role="region" aria-label={title} className="gap-1">
          <AppText look="label">{title}</AppText>
          <CustomLineDiagram {...diagram} />
        </View>
      ))}
    </ScrollPage>
  );
}
