/** Shows the welcome of the first start once more. The app has none yet: nothing happens. */
export async function requestAndroidWelcome(): Promise<void> {}
