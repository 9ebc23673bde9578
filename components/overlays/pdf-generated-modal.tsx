/** Will offer to open or share a document as soon as its PDF file is saved. */
export function PdfGeneratedModal() {
  return null;
}
