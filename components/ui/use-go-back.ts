import { useRouter } from 'expo-router';

/** Leaves the screen. One that was opened by its address in the browser has nothing beneath it but the home screen. */
export function useGoBack(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace('/'));
}
