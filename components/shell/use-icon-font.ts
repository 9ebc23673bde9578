import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';

/** On its way before the first drawing: icons are invisible until their font is there. */
const loading = loadAsync(MaterialIcons.font);

/** A browser with a weak connection gives a font up only after 12 seconds. */
const LONGEST_WAIT_MS = 3000;

/** True once the icon font has loaded, has failed or takes too long, neither of which keeps the workshop out. */
export function useIconFont(): boolean {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    const settle = () => setSettled(true);
    loading.then(settle, settle);
    const patience = setTimeout(settle, LONGEST_WAIT_MS);
    return () => clearTimeout(patience);
  }, []);
  return settled;
}
