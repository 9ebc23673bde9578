/*
 * Draws one pane of a leaf as a pressable box that looks like glass or like planks, with whatever
 * texts fit in it. The layout of the pane is in shares of the leaf and is multiplied by the size
 * at which the leaf is drawn, so the cell belongs in a view of exactly that size. The resulting
 * box also goes to the texts, which choose their font size and number of lines by it.
 */
import { Text, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import type { GridSectionArea } from '@/lib/engine/grid/grid-types';
import { formatMeasurement } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import { plankJoints } from '@/lib/quote-design/plank-strips';
import { PLANK_COLORS } from './drawn-plank-colors';

interface SectionCellProps {
  pane: GridSectionArea;
  number: number;
  /**
   * The leaf as drawn, in screen units and not in centimetres; the same holds for its height.
   */
  leafWidth: number;
  leafHeight: number;
  onPress: () => void;
}

const WHOLE_LEAF = { left: 0, top: 0, width: 1, height: 1 };

/** One pane in its place in the leaf; a tap changes its material. */
export function SectionCell({ pane, number, leafWidth, leafHeight, onPress }: SectionCellProps) {
  const { primary } = useColors();
  // A pane without a layout covers the whole leaf.
  const { left, top, width, height } = pane.layout ?? WHOLE_LEAF;
  // With left 0.5 and width 0.25 in a leaf drawn 200 wide, the box starts at 100 and is 50 wide.
  const box = {
    left: left * leafWidth,
    top: top * leafHeight,
    width: width * leafWidth,
    height: height * leafHeight,
  };
  // A material other than 'duela' is drawn and named as glass.
  const planks = pane.material === 'duela';
  const material = planks ? `Duela ${pane.orientacionDuela}` : uiText('Vidrio');
  return (
    <PressArea
      aria-label={`Espacio ${number}, ${material}`}
      onPress={onPress}
      className="absolute items-center justify-center overflow-hidden border"
      style={{
        ...box,
        backgroundColor: planks ? PLANK_COLORS.fill : `${primary}1A`,
        borderColor: planks ? PLANK_COLORS.border : primary,
      }}
    >
      {planks ? <PlankJoints pane={pane} /> : null}
      <CellTexts pane={pane} width={box.width} height={box.height} color={planks ? PLANK_COLORS.text : primary} />
    </PressArea>
  );
}

/** Lines between the planks. */
function PlankJoints({ pane }: { pane: GridSectionArea }) {
  const standing = pane.orientacionDuela === 'vertical';
  // Joints are shares of the pane: 0.25 lies at 25% from the left for standing planks, and from
  // the top for lying ones.
  return plankJoints(pane).map((joint) => (
    <View
      key={joint}
      className={`pointer-events-none absolute ${standing ? 'h-full w-px' : 'h-px w-full'}`}
      style={{ backgroundColor: PLANK_COLORS.joint, [standing ? 'left' : 'top']: `${joint * 100}%` }}
    />
  ));
}

interface CellTextsProps {
  pane: GridSectionArea;
  width: number;
  height: number;
  color: string;
}

const LABEL_SIZE = 13;
const SMALLEST = 0.68;
/** A letter's width as a share of its height. */
const LETTER = 0.62;

/** Small panes show what they have room for. */
function CellTexts({ pane, width, height, color }: CellTextsProps) {
  const { language, measurementPreferences: preferences } = useLocalization();
  const measure = (centimeters: number, withUnit = false) =>
    formatMeasurement(centimeters, preferences, language, withUnit);
  // Centimetres go without saying in the workshop.
  const size = `${measure(pane.ancho)}×${measure(pane.alto, preferences.unit !== 'cm')}`;
  const planks = pane.material === 'duela';
  const material = planks ? ['DUELA', pane.orientacionDuela === 'vertical' ? 'V' : 'H'] : ['VIDRIO'];
  // The largest font, up to 13, at which the text fits the width less 6. In a pane 60 wide "DUELA"
  // could have 54 / 3.1, about 17, and gets 13, while "120.5×200.5" with its 11 characters gets 54
  // / 6.82, about 7.9.
  const fontOf = (text: string) => Math.min(LABEL_SIZE, (width - 6) / (text.length * LETTER));
  // A text that would need less than 13 × 0.68 = 8.84 is left out instead of shrunk further, so
  // the measures in that example go and "DUELA" stays. At a width of 6 or less no text passes.
  const lines = [...material, size].filter((text) => fontOf(text) >= LABEL_SIZE * SMALLEST);
  const hasIcon = !planks && height >= 76 && width >= 30;
  // Height limits the lines too, at 18 units each: a pane 40 high has room for two. The measures
  // stand last in the list, so they are the first to go.
  return (
    <>
      {hasIcon ? <Icon name="grid-on" size={18} color={color} /> : null}
      {lines.slice(0, Math.floor(height / 18)).map((text) => (
        <Text key={text} numberOfLines={1} className="font-bold" style={{ color, fontSize: fontOf(text) }}>
          {text}
        </Text>
      ))}
    </>
  );
}
