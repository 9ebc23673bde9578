import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';

/** Beside the title of what it adds to the drawing. */
export const AddToDrawingButton = ({ what, onPress }: { what: string; onPress: () => void }) => {
  const label = uiText('Agregar');
  return <Button kind="secondary" icon="add" label={label} spokenLabel={`${label}: ${what}`} onPress={onPress} />;
};
