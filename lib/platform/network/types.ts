export interface Network {
  /** Tells the present state soon after the call and then every change. Gives the function that ends it. */
  watch(listener: (online: boolean) => void): () => void;
}
