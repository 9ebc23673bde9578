/** Tells all its listeners the news at once, in the order in which they came. One that subscribes twice is told once. */
export function createSignal<News = void>() {
  const listeners = new Set<(news: News) => void>();
  return {
    emit(news: News): void {
      for (const listener of listeners) listener(news);
    },
    /** Gives the function that ends the subscription. */
    subscribe(listener: (news: News) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
