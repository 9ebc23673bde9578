import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';

export const NoGridButton = ({ onPress }: { onPress: () => void }) => (
  <Button label={uiText('Sin cuadrícula')} trailingIcon="arrow-forward" onPress={onPress} />
);
