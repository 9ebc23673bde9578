/*
 * Opens the line calculator for the id in the route, and remounts it through the key when that id
 * changes.
 */
import { useLocalSearchParams } from 'expo-router';
import { LineCalculator } from '@/components/earlier-lines/calculator/line-calculator';
import { routeParam } from '@/components/ui/route-param';

export default function QuoteCustomLineScreen() {
  const id = routeParam(useLocalSearchParams<{ id?: string | string[] }>().id);
  return <LineCalculator key={id} id={id} />;
}
