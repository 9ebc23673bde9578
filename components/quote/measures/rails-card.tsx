/*
 * Offers the horizontal profiles of a piece, one row of chips for each position in RAILS. The
 * choices live in the rails object, which also supplies the inches and the product that decide the
 * options. Until it reports ready, a notice with the caller's text stands below the rows.
 */
import { Chips } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { Notice } from '@/components/ui/notice';
import { SectionCard } from '@/components/ui/section-card';
import { getHorizontalProfileOptions } from '@/lib/engine/cuts/horizontal-profiles';
import { RAILS, type RailChoice } from './use-rail-choice';

interface RailsCardProps {
  rails: RailChoice;
  /** Both in the interface's language. */
  help: string;
  missing: string;
}

/**
 * A position can already hold a profile that nobody has confirmed. Its chips then get null, so
 * none looks chosen and the user has to press one; choose receives the position along with the
 * profile.
 */
export function RailsCard({ rails, help, missing }: RailsCardProps) {
  return (
    <SectionCard title="Perfiles horizontales" description={help}>
      {RAILS.map(({ position, label }) => (
        <Field key={position} label={label}>
          <Chips
            label={label}
            options={getHorizontalProfileOptions(rails.inches, rails.product, position).map((profile) => ({
              value: profile,
              label: profile,
              spokenLabel: `${label}: ${profile}`,
            }))}
            value={rails.confirmed[position] ? rails.profiles[position] : null}
            onChange={(profile) => rails.choose(position, profile)}
          />
        </Field>
      ))}
      {rails.ready ? null : <Notice tone="warning" icon="info-outline" text={missing} />}
    </SectionCard>
  );
}
