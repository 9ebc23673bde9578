import { useLocalSearchParams } from 'expo-router';
import { useApp } from '@/components/providers/app-provider';
import { routeParam } from '@/components/ui/route-param';
import { CustomLinesCostEditor } from './line-costs/custom-lines-cost-editor';

/** The builder of the workshop's own lines leads here for the costs of one of them. */
export function LineCostsSection() {
  const { settings } = useApp();
  const line = routeParam(useLocalSearchParams<{ customLineId?: string }>().customLineId);
  return <CustomLinesCostEditor finishes={settings.aluminumFinishes} initialLineId={line || undefined} />;
}
