/** Will welcome the user at the first start, and again on request. */
export function AndroidWelcome() {
  return null;
}
