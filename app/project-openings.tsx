import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ProjectOpeningsScreen() {
  return <PlaceholderScreen titleKey="project.openings" />;
}
