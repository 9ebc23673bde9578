import { useState } from 'react';
import { uiText } from '@/lib/localization/ui-text';
import { Button } from './button';

/** The first entries of a long list, and the button under it that shows as many again; null when all are shown. */
export function useFirstEntries<Entry>(entries: readonly Entry[], step: number) {
  const [count, setCount] = useState(step);
  return {
    shown: entries.slice(0, count),
    more:
      entries.length > count ? (
        <Button kind="secondary" icon="expand-more" label={uiText('Ver más')} onPress={() => setCount(count + step)} />
      ) : null,
  };
}
