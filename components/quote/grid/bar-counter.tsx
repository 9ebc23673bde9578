import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Stepper } from '@/components/ui/stepper';

interface BarCounterProps {
  title: string;
  count: number;
  canDecrease?: boolean;
  onStep: (step: 1 | -1) => void;
}

/** How many bars of one direction; two of them stand side by side where both fit. */
export const BarCounter = ({ title, count, canDecrease, onStep }: BarCounterProps) => (
  <View
    role="group"
    aria-label={title}
    className="min-w-[152px] flex-1 items-center gap-2 rounded-2xl border border-border bg-surface py-3"
  >
    <AppText look="label" className="text-center">
      {title}
    </AppText>
    <Stepper value={count} spokenValue={`${count} ${title}`} counts={title} canDecrease={canDecrease} onStep={onStep} />
  </View>
);
