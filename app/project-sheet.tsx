import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ProjectSheetScreen() {
  return <PlaceholderScreen titleKey="project.sheet" />;
}
