import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { SectionHeading } from './section-heading';
import { TallTile, WideTile, WideTiles, type Opens } from './tile';

const QUICK_ACTIONS = [
  { title: 'dashboard.survey', icon: 'architecture', path: '/projects' },
  { title: 'dashboard.quickQuote', icon: 'bolt', path: '/quick-quote' },
  { title: 'dashboard.customLine', icon: 'tune', path: '/custom-lines' },
] as const;

const OPERATION = [
  { title: 'dashboard.projects', icon: 'folder-open', path: '/projects' },
  { title: 'dashboard.clients', icon: 'people-outline', path: '/clients' },
  { title: 'dashboard.history', icon: 'history', path: '/history' },
  { title: 'dashboard.budget', icon: 'edit-note', path: '/custom-quote' },
] as const;

const FABRICATION = [
  {
    title: 'dashboard.optimizeProfiles',
    subtitle: 'dashboard.profileMaterials',
    icon: 'content-cut',
    path: '/optimizer',
  },
  {
    title: 'dashboard.optimizeGlass',
    subtitle: 'dashboard.glassMaterials',
    icon: 'grid-view',
    path: '/glass-optimizer',
  },
  {
    title: 'dashboard.glassWeight',
    subtitle: 'dashboard.technicalCalculation',
    icon: 'straighten',
    path: '/glass-weight',
  },
] as const;

export function QuickActions({ onOpen }: Opens) {
  const { t } = useLocalization();
  return (
    <View className="flex-row flex-wrap gap-2.5">
      {QUICK_ACTIONS.map(({ title, icon, path }) => (
        <TallTile key={title} icon={icon} title={t(title)} path={path} onOpen={onOpen} />
      ))}
    </View>
  );
}

export function OperationSection({ onOpen }: Opens) {
  const { t } = useLocalization();
  return (
    <View className="gap-3">
      <SectionHeading
        title={t('dashboard.operation')}
        description={t('dashboard.dailyAccess')}
        label={t('dashboard.management')}
      />
      <WideTiles>
        {OPERATION.map(({ title, icon, path }) => (
          <WideTile key={title} icon={icon} title={t(title)} arrow="north-east" path={path} onOpen={onOpen} />
        ))}
      </WideTiles>
    </View>
  );
}

export function FabricationSection({ onOpen }: Opens) {
  const { t } = useLocalization();
  return (
    <View className="gap-3">
      <SectionHeading
        title={t('dashboard.fabrication')}
        description={t('dashboard.technicalEngines')}
        label={t('dashboard.workshop')}
      />
      <View className="flex-row flex-wrap gap-2.5">
        {FABRICATION.map(({ title, subtitle, icon, path }) => (
          <TallTile key={title} icon={icon} title={t(title)} subtitle={t(subtitle)} path={path} onOpen={onOpen} />
        ))}
      </View>
    </View>
  );
}
