import { useLocalization } from '@/components/providers/localization-provider';
import { Blocker } from './blocker';
import { Button, type ButtonProps } from './button';

interface ContinueButtonProps extends Pick<ButtonProps, 'onPress' | 'spokenLabel'> {
  label?: string;
  /** What is still to be done. It stands over the button, which waits for it. */
  blocker?: string | null;
}

/** The one way on from a page; it stands in the page's footer. */
export function ContinueButton({ label, blocker, ...props }: ContinueButtonProps) {
  const { t } = useLocalization();
  return (
    <>
      <Blocker text={blocker} />
      <Button
        {...props}
        label={label ?? t('common.continue')}
        trailingIcon="arrow-forward"
        disabled={Boolean(blocker)}
      />
    </>
  );
}
