import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';
import type { GridStep } from './use-grid-step';

/** The way on for a piece without a grid. One that has a grid would lose it, so there the button doesn't stand out. */
export const NoGridButton = ({ step: { hasBars, handleSkip } }: { step: GridStep }) => (
  <Button
    kind={hasBars ? 'secondary' : 'primary'}
    label={uiText('Sin cuadrícula')}
    trailingIcon="arrow-forward"
    onPress={handleSkip}
  />
);
