/** Only a browser has a document around the app. */
export function useDocumentLanguage(_language: string) {}
