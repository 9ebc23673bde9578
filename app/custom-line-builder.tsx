/*
 * Opens the line builder for the id in the address.
 */
import { useLocalSearchParams } from 'expo-router';
import { LineBuilder } from '@/components/line-builder/line-builder';
import { routeParam } from '@/components/ui/route-param';

export default function CustomLineBuilderScreen() {
  const id = routeParam(useLocalSearchParams<{ id?: string | string[] }>().id);
  // Another id mounts a new builder, so no state carries over.
  return <LineBuilder key={id} id={id} />;
}
