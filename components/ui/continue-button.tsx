import { useLocalization } from '@/components/providers/localization-provider';
import { Button, type ButtonProps } from './button';

interface ContinueButtonProps extends Pick<ButtonProps, 'onPress' | 'spokenLabel'> {
  label?: string;
  enabled?: boolean;
}

/** The one way on from a page; it stands in the page's footer. */
export function ContinueButton({ label, enabled = true, ...props }: ContinueButtonProps) {
  const { t } = useLocalization();
  return <Button {...props} label={label ?? t('common.continue')} trailingIcon="arrow-forward" disabled={!enabled} />;
}
