import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { chooseProduct, type ProductChoice } from '@/components/quote/product/choose-product';
import { ProductCards } from '@/components/quote/product/product-cards';
import { productGroup } from '@/components/quote/product/product-groups';
import { WizardPage } from '@/components/quote/wizard-page';
import type { ProductId } from '@/lib/engine/types';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import type { QuoteState } from '@/lib/quote/types';

export default function SelectProductScreen() {
  const router = useRouter();
  const { t } = useLocalization();
  const { state, ...actions } = useQuote();
  const { title, cards } = productGroup(state.lineCategory);
  const left = useRef(new Map<ProductId, QuoteState>());
  const choose = (choice: ProductChoice) => {
    left.current.set(state.producto, state);
    chooseProduct(choice, state, actions, left.current.get(choice.producto));
    router.push(nextQuoteRoute('product', { ...state, ...choice }));
  };
  return (
    <WizardPage title={title(t)}>
      <ProductCards cards={cards} onChoose={choose} />
    </WizardPage>
  );
}
