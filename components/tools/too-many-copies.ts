/** Spanish in every language, as the other limits of the optimisers. */
export const TOO_MANY_COPIES = 'Son demasiadas piezas para un solo cálculo (máximo 20,000).';
