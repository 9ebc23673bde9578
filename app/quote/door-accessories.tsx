import { Redirect } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { DoorAccessoriesPage } from '@/components/quote/door/door-accessories-page';
import { isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { nextQuoteRoute } from '@/lib/quote/edit-route';

export default function DoorAccessoriesScreen() {
  const { state } = useQuote();
  // It leads on only while it is the screen in front: beneath the summary it must not open another one.
  return isSwingDoorProduct(state.producto) ? (
    <DoorAccessoriesPage />
  ) : (
    <Redirect href={nextQuoteRoute('doorAccessories', state)} />
  );
}
