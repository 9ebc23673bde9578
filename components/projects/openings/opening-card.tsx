/*
 * Shows one surveyed opening with its place, measures and how far its quoting has come. The state
 * picks label, colour and icon from one table, and the same colour runs through border, number,
 * badge and icon. Where the quotation departs from the survey, a further line shows what was
 * quoted instead.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { OpeningState, QuotedOpening } from '@/lib/projects/quoting-progress';
import type { ProjectOpening } from '@/lib/projects/types';
import { joined } from '@/lib/records/joined';
import { useOpeningMeasures } from '../use-opening-measures';

/**
 * The satisfies clause makes a new opening state a type error until it has a look, while as const
 * keeps the exact keys that the translation and colour lookups need.
 */
const LOOKS = {
  inQuote: { label: 'project.inQuote', color: 'primary', icon: 'check-circle' },
  quoted: { label: 'project.quoted', color: 'success', icon: 'chevron-right' },
  pending: { label: 'project.pending', color: 'warning', icon: 'chevron-right' },
} as const satisfies Record<OpeningState, object>;

interface OpeningCardProps {
  quoted: QuotedOpening;
  /** Its place in the survey, from 1. */
  number: number;
  onPress: (opening: ProjectOpening) => void;
}

export function OpeningCard({ quoted, number, onPress }: OpeningCardProps) {
  const { t } = useLocalization();
  // An opening that isn't selectable is still listed, but dimmed and deaf to presses.
  const { opening, state, selectable } = quoted;
  const look = LOOKS[state];
  const color = useColors()[look.color];
  const measuresOf = useOpeningMeasures();
  const measures = measuresOf(opening) ?? uiText('Medidas pendientes');
  // Put through the same formatter as the survey's measures, so the comparison below is between
  // texts: a difference the formatter doesn't show isn't reported.
  const quotedMeasures = quoted.quotedAs && measuresOf(quoted.quotedAs);
  // Only what differs from the survey is gathered here. Equal measures give null, and onlyQuoted
  // adds its number when it isn't zero or missing: a 2 becomes x2. If nothing is left to tell, the
  // whole line is left out.
  const quotedOtherwise = joined([
    quotedMeasures !== measures ? quotedMeasures : null,
    quoted.onlyQuoted ? `x${quoted.onlyQuoted}` : null,
  ]);
  // It is quoted as one piece: who sees the number here sets it there, and no window is left out of the price.
  const quantity = opening.quantity > 1 ? ` · x${opening.quantity}` : '';
  const note = noteOf(quoted);
  return (
    <PressArea
      disabled={!selectable}
      onPress={() => onPress(opening)}
      className={`min-h-[84px] flex-row items-center gap-3 rounded-2xl border bg-surface p-3 ${selectable ? '' : 'opacity-80'}`}
      style={{ borderColor: color }}
    >
      <View className="h-10 w-10 items-center justify-center rounded-full" style={{ backgroundColor: `${color}20` }}>
        <AppText look="label">{number}</AppText>
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="heading">{opening.label || `Abertura ${number}`}</AppText>
        <AppText look="caption" tone="muted">
          {`${opening.location || uiText('Sin ubicación')} · ${measures}${quantity}`}
        </AppText>
        {note ? <AppText look="caption">{note}</AppText> : null}
        {quotedOtherwise ? <AppText look="label">{`${t(look.label)}: ${quotedOtherwise}`}</AppText> : null}
      </View>
      <View className="items-end gap-1">
        <Badge label={t(look.label)} color={color} />
        <Icon name={look.icon} color={color} />
      </View>
    </PressArea>
  );
}

/**
 * Being in the current quotation comes first, so the number of linked quotations is not shown for
 * such a piece. A quoted opening with 2 quotations reads "2 cotización(es) vinculada(s)"; a
 * pending one gets null and no line.
 */
function noteOf({ state, quotations }: QuotedOpening): string | null {
  if (state === 'inQuote') return uiText('Pieza agregada al conjunto actual');
  return state === 'quoted' ? `${quotations}${uiText(' cotización(es) vinculada(s)')}` : null;
}
