import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { Installation, InstallationStatus } from '@/lib/inventory/types';
import { installationStep } from './installation-steps';

interface StatusActionsProps {
  installation: Installation;
  onStatus: (installation: Installation, status: InstallationStatus) => unknown;
}

/** The next step, which doesn't ask again, and the way out of an installation that comes to nothing, which does. */
export function StatusActions({ installation, onStatus }: StatusActionsProps) {
  const { t } = useLocalization();
  const { next, open } = installationStep(installation.status);
  if (!open) return null;
  return (
    <View className="flex-row gap-3">
      {next ? (
        // A button of its own for each step: the second of two quick taps then counts as a slip, not as the next step.
        <Button
          key={next.status}
          fill={WORK_BUTTON_FILL}
          label={next.label}
          onPress={() => onStatus(installation, next.status)}
          className="flex-1"
        />
      ) : null}
      <Button kind="danger" label={t('common.cancel')} onPress={() => onStatus(installation, 'cancelled')} />
    </View>
  );
}
