/*
 * Offers the product cards that belong to the line category in the quote state. A press records
 * the choice in the quote and then pushes the route that nextQuoteRoute works out from it.
 */
import { useRouter } from 'expo-router';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { ProductCards } from '@/components/quote/product/product-cards';
import { productGroup } from '@/components/quote/product/product-groups';
import { WizardPage } from '@/components/quote/wizard-page';
import type { ProductChoice } from '@/lib/quote/choose-product';
import { nextQuoteRoute } from '@/lib/quote/edit-route';

export default function SelectProductScreen() {
  const router = useRouter();
  const { t } = useLocalization();
  const { state, chooseProduct } = useQuote();
  // The group's title is a function of `t`, called during rendering.
  const { title, cards } = productGroup(state.lineCategory);
  const choose = (choice: ProductChoice) => {
    chooseProduct(choice);
    // `state` is still the one of this render, without the choice just recorded. Laying the choice
    // over it makes the route follow the new product instead of the previous one.
    router.push(nextQuoteRoute('product', { ...state, ...choice }));
  };
  return (
    <WizardPage title={title(t)}>
      <ProductCards cards={cards} onChoose={choose} />
    </WizardPage>
  );
}
