import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ProjectsScreen() {
  return <PlaceholderScreen titleKey="dashboard.projects" />;
}
