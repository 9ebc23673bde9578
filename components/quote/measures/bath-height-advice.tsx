import { Notice } from '@/components/ui/notice';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';

/** Centimetres. The frame adds to the panels that the plastic is sold in. */
const RECOMMENDED_HEIGHT = 190.5;
const PLASTIC_HEIGHT = 180;

export function BathHeightAdvice() {
  const { measure } = useFormats();
  return (
    <Notice
      tone="warning"
      icon="warning-amber"
      text={`${uiText('Altura máxima recomendada: ')}${measure(RECOMMENDED_HEIGHT)}${uiText(' con plásticos de ')}${measure(PLASTIC_HEIGHT)}${uiText('. Puedes capturar otra altura bajo tu criterio.')}`}
    />
  );
}
