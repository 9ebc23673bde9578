import { useState } from 'react';
import { View } from 'react-native';
import { useOpenScreen } from '@/components/quote/use-open-screen';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { SearchBox } from '@/components/ui/search-box';
import { isGooglePlayDistribution } from '@/lib/account/distribution';
import { findSections } from '@/lib/guide/search';
import { guideSections } from '@/lib/guide/sections';
import { TopicCard } from './topic-card';
import { useOpenTopics } from './use-open-topics';

/** The topics, their search, and the ways from them to their screens. */
export function GuideManual() {
  const open = useOpenScreen();
  const [sections] = useState(() => guideSections(isGooglePlayDistribution()));
  const [query, setQuery] = useState('');
  const { isOpen, toggle } = useOpenTopics('inicio');
  const found = findSections(sections, query);
  const searching = query.trim() !== '';
  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <AppText look="heading" role="heading">
          Manual de uso
        </AppText>
        <AppText look="caption" tone="muted" role="status">
          {`${found.length} tema${found.length === 1 ? '' : 's'}`}
        </AppText>
      </View>
      <SearchBox
        hint="Buscar: inventario, respaldo, producción…"
        label="Buscar en la guía general"
        value={query}
        onChange={setQuery}
      />
      {found.map(({ id, shortcut, ...section }) => (
        <TopicCard key={id} {...section} expanded={searching || isOpen(id)} onToggle={() => toggle(id)}>
          {shortcut ? (
            <Button
              kind="secondary"
              icon={shortcut.icon}
              trailingIcon="arrow-forward"
              label={shortcut.label}
              onPress={() => open(shortcut.route)}
            />
          ) : null}
        </TopicCard>
      ))}
      {found.length === 0 ? (
        <EmptyState
          icon="search-off"
          title="No encontramos ese tema"
          text="Prueba con palabras como cotización, inventario, producción, respaldo o Web."
        />
      ) : null}
    </View>
  );
}
