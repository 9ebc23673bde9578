/*
 * Shows the price per square metre that applies to the chosen glass, followed by its tone and
 * thickness.
 */
import { useApp } from '@/components/providers/app-provider';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import type { GlassChoices } from '@/lib/quote-design/glass-choices';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';

interface AppliedPriceProps {
  glass: GlassChoices;
  /** Per square metre, with all processes. */
  price: number;
}

export function AppliedPrice({ glass, price }: AppliedPriceProps) {
  const { regionalConfig } = useApp().settings;
  useTextsFollowLanguage();
  const tone = GLASS_TYPE_LABELS[glass.tone];
  // Put in front of the price only while the glass is laminated, to tell that the tone and
  // thickness named after it aren't added. The space at its end separates the two sentences.
  const unused = `El vidrio sencillo ${tone} de ${glass.thickness} mm no se suma al laminado. `;
  return (
    <AppText look="caption" tone="muted" className="italic">
      {`${glass.laminated ? unused : ''}${uiText('Precio aplicado con procesos: ')}${formatMoney(price, regionalConfig)}/m² (${tone} ${glass.thickness} mm)`}
    </AppText>
  );
}
