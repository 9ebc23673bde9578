/*
 * Shows the two cards with which the user picks the profile line and the leaves of the sliding
 * part of a composite window. It holds no state: it reads the current choices from `sliding`, and
 * each press goes up through `onChange` as a change of one field, after which the new choices come
 * back down as props. The line decides which leaf counts are offered and whether the follow-up
 * questions appear.
 */
import { Segments } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import type { ProfileInches, TwoLeafConfig } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { getAvailableSheets } from '@/lib/quote/leaf-counts';
import type { SlidingChoices } from '@/lib/quote-design/composite-design';

const LINES: { value: SlidingChoices['line']; label: string }[] = [
  { value: 'linea_nacional', label: 'Nacional' },
  { value: 'serie_4600', label: 'Serie 4600' },
];

interface SlidingPartCardsProps {
  sliding: SlidingChoices;
  /**
   * Receives only the field that was pressed, such as `{ leaves: 2 }`, so the owner has to merge
   * it into the choices it holds.
   */
  onChange: (change: Partial<SlidingChoices>) => void;
}

/** Line and leaves of the part of the window that opens. */
export function SlidingPartCards({ sliding, onChange }: SlidingPartCardsProps) {
  const { line, inches, leaves, twoLeafConfig } = sliding;
  // The profile width is asked for this line only, and the arrangement only when it also has 2
  // leaves. A question that disappears clears nothing: its last value stays in `sliding` and shows
  // again on coming back.
  const national = line === 'linea_nacional';
  const widths: { value: ProfileInches; label: string }[] = [
    { value: '2_pulgadas', label: uiText('2 Pulgadas') },
    { value: '3_pulgadas', label: uiText('3 Pulgadas') },
  ];
  const arrangements: { value: TwoLeafConfig; label: string }[] = [
    { value: 'fija_corrediza', label: '1F + 1C' },
    { value: 'dos_corredizas', label: uiText('2 Corredizas') },
  ];
  const lineTitle = uiText('Línea (parte corrediza)');
  const leavesTitle = uiText('Hojas (parte corrediza)');
  return (
    <>
      <SectionCard title={lineTitle}>
        <Segments label={lineTitle} options={LINES} value={line} onChange={(value) => onChange({ line: value })} />
        {national ? (
          <Segments
            label={lineTitle}
            options={widths}
            value={inches}
            onChange={(value) => onChange({ inches: value })}
          />
        ) : null}
      </SectionCard>
      <SectionCard title={leavesTitle}>
        <Segments
          label={leavesTitle}
          options={getAvailableSheets(line).map((count) => ({ value: count, label: `${count}` }))}
          value={leaves}
          onChange={(value) => onChange({ leaves: value })}
        />
        {national && leaves === 2 ? (
          <Segments
            label={leavesTitle}
            options={arrangements}
            value={twoLeafConfig}
            onChange={(value) => onChange({ twoLeafConfig: value })}
          />
        ) : null}
      </SectionCard>
    </>
  );
}
