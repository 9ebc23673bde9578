/*
 * Opens the editor of a custom line for the id in the address.
 */
import { useLocalSearchParams } from 'expo-router';
import { CustomLineEditor } from '@/components/earlier-lines/custom-line-editor';
import { routeParam } from '@/components/ui/route-param';

export default function CustomLineEditorScreen() {
  // An address that repeats the id yields an array.
  const id = routeParam(useLocalSearchParams<{ id?: string | string[] }>().id);
  return <CustomLineEditor key={id} id={id} />;
}
