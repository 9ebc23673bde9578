import { Redirect } from 'expo-router';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';

/** Accessories can't be chosen yet, so a door goes on to its price. */
export default function DoorAccessoriesScreen() {
  return <Redirect href={QUOTE_ROUTES.summary} />;
}
