import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';

/** On its way before the first drawing: icons are invisible until their font is there. */
const loading = loadAsync(MaterialIcons.font);

/** True once the icon font has loaded or has failed, which doesn't keep the workshop out. */
export function useIconFont(): boolean {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    const settle = () => setSettled(true);
    loading.then(settle, settle);
  }, []);
  return settled;
}
