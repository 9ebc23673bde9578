/*
 * Lists the cuts of the current piece as a three-column table of profile, length and quantity.
 * CutsSection filters the lines and scales their quantities, and CutRow lays out the heading and
 * the data rows alike, so the columns line up. Head only styles the heading texts.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import type { CutLine } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';

interface CutsSectionProps {
  /** Of one unit. */
  cuts: CutLine[];
  /**
   * Multiplies each line's quantity; the lengths stay those of one unit.
   */
  units: number;
}

/** What to saw for all units of the current piece. */
export const CutsSection = memo(function CutsSection({ cuts, units }: CutsSectionProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  // Lines marked solo_costo matter for the cost but not for the saw. Dropping them before the map
  // keeps the striping even, since the tint depends on the index among the lines left.
  const sawn = cuts.filter(({ presentacion }) => presentacion !== 'solo_costo');
  // A solo_cantidad line shows a dash for its length but keeps its quantity. A cut with cantidad 2
  // in a piece of 3 units reads "x6".
  return (
    <SectionCard title={t('optimizer.cuts')}>
      <View>
        <CutRow
          profile={<Head text={t('document.profile')} />}
          // The documents' "Measurement" is wider than this column.
          length={<Head text={uiText('Medida')} className="text-center" />}
          quantity={<Head text={uiText('Cant.')} className="text-center" />}
        />
        {sawn.map(({ perfil, medida, cantidad, presentacion }, index) => (
          <CutRow
            key={index}
            tinted={index % 2 === 1}
            profile={<AppText>{perfil}</AppText>}
            length={
              <AppText look="label" tone="primary" className="text-center">
                {presentacion === 'solo_cantidad' ? '—' : measure(medida)}
              </AppText>
            }
            quantity={<AppText className="text-center">{`x${cantidad * units}`}</AppText>}
          />
        ))}
      </View>
    </SectionCard>
  );
});

const Head = ({ text, className = '' }: { text: string; className?: string }) => (
  <AppText look="caption" tone="muted" className={`font-bold uppercase ${className}`}>
    {text}
  </AppText>
);

interface CutRowProps {
  profile: ReactNode;
  length: ReactNode;
  quantity: ReactNode;
  tinted?: boolean;
}

/**
 * The widths share the row at 2 to 1 to 0.6, with a minimum for the quantity so that it stays
 * readable on narrow screens.
 */
const CutRow = ({ profile, length, quantity, tinted = false }: CutRowProps) => (
  <View className={`min-h-9 flex-row items-center gap-2 rounded-lg px-2 py-1.5 ${tinted ? 'bg-background' : ''}`}>
    <View className="flex-[2]">{profile}</View>
    <View className="flex-1">{length}</View>
    <View className="min-w-[46px] flex-[0.6]">{quantity}</View>
  </View>
);
