import { Stack } from 'expo-router';

export default function CommercialLayout() {
  return <Stack screenOptions={{ headerShown: false, animation: 'fade' }} />;
}
