import { useEffect } from 'react';

/** Screen readers choose their voice by it. A page in another language than it names is offered for translation, which
 * breaks the app: the browser would replace texts that React holds. */
export function useDocumentLanguage(language: string) {
  useEffect(() => void (document.documentElement.lang = language), [language]);
}
