/*
 * Hands a product choice straight on to the action of the same name among those given.
 */
import type { QuoteActions } from '@/lib/quote/actions';
import type { ProductChoice } from '@/lib/quote/choose-product';
import type { QuoteState } from '@/lib/quote/types';

export type { ProductChoice };

export const chooseProduct = (choice: ProductChoice, _state: QuoteState, actions: QuoteActions): void =>
  actions.chooseProduct(choice);
