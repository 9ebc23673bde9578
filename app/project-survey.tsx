import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ProjectSurveyScreen() {
  return <PlaceholderScreen titleKey="dashboard.survey" />;
}
