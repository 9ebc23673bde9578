/*
 * Lays out the glass part of the fill step: tone, thickness with the applied price, processes, and
 * lamination. It is fully controlled: the choices and the price come from the parent, and each
 * edit returns through onGlass or onLaminated as a function of the held value. The laminated flag
 * is part of the glass choices, while the composition is held apart.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { uiText } from '@/lib/localization/ui-text';
import type { FillChoices } from '@/lib/quote-design/fill-choices';
import { chooseThickness, chooseTone, type GlassChoices } from '@/lib/quote-design/glass-choices';
import type { LaminatedChoices } from '@/lib/quote-design/laminated-choices';
import { HeadedGroup } from '@/components/ui/headed-group';
import { AppliedPrice } from './applied-price';
import { GlassProcesses } from './glass-processes';
import { GlassThicknesses } from './glass-thicknesses';
import { GlassTones } from './glass-tones';
import { LaminatedCompositions } from './laminated-compositions';
import type { Change } from './use-fill-step';

interface GlassSectionProps {
  choices: Pick<FillChoices, 'glass' | 'laminated'>;
  /** Per square metre, with all processes. */
  price: number;
  onGlass: Change<GlassChoices>;
  /**
   * Used only by the compositions, which are on the page while the glass is laminated. The switch
   * for that goes through onGlass.
   */
  onLaminated: Change<LaminatedChoices>;
}

/**
 * Tone and thickness go through chooseTone and chooseThickness instead of being spread in, so
 * those helpers decide what else changes along with them.
 */
export function GlassSection({ choices: { glass, laminated }, price, onGlass, onLaminated }: GlassSectionProps) {
  const { t } = useLocalization();
  // The tones also get the thickness, since their prices depend on it. Switching lamination on
  // flips just the flag: the tone and thickness remain chosen, and AppliedPrice then says that the
  // single glass isn't added.
  return (
    <>
      <HeadedGroup title={uiText('Tono del Vidrio')}>
        <GlassTones
          value={glass.tone}
          thickness={glass.thickness}
          onChange={(tone) => onGlass((held) => chooseTone(held, tone))}
        />
      </HeadedGroup>
      <HeadedGroup title={t('quote.thickness')}>
        <GlassThicknesses
          label={t('quote.thickness')}
          value={glass.thickness}
          onChange={(thickness) => onGlass((held) => chooseThickness(held, thickness))}
        />
        <AppliedPrice glass={glass} price={price} />
      </HeadedGroup>
      <GlassProcesses glass={glass} onChange={onGlass} />
      <SectionCard
        title="Laminado"
        description={uiText(
          'Elige una composición. Su precio sustituye al vidrio sencillo y cada proceso se cobra sólo en el vidrio seleccionado.',
        )}
      >
        <SwitchRow
          label={uiText('Usar Laminado')}
          description={uiText('Reemplaza el precio base del vidrio')}
          value={glass.laminated}
          onValueChange={(on) => onGlass((held) => ({ ...held, laminated: on }))}
        />
      </SectionCard>
      {glass.laminated ? <LaminatedCompositions laminated={laminated} onChange={onLaminated} /> : null}
    </>
  );
}
