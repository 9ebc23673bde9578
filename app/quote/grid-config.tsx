import { GridModeChoice } from '@/components/quote/grid/grid-mode-choice';
import { GridSystemChoice } from '@/components/quote/grid/grid-system-choice';
import { useGridStep } from '@/components/quote/grid/use-grid-step';

export default function GridConfigScreen() {
  const step = useGridStep();
  if (step.view === 'system') {
    return <GridSystemChoice systems={step.systems} onChoose={step.chooseSystem} onSkip={step.skip} />;
  }
  return <GridModeChoice system={step.system} onChangeSystem={() => step.chooseSystem(null)} onSkip={step.skip} />;
}
