/*
 * Shows the glossary as a list with a search field and a filter above it. Two reads feed it, and
 * the filter decides which one is the source. The search then narrows that source on the device,
 * so typing sends no request. The same source also decides what stands in for missing rows: a
 * notice that nothing was found, or the state of the read itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import {
  BookOpen,
  ContentSheet,
  colors,
  EmptyState,
  layout,
  radius,
  Search,
  SegmentedControl,
  Skeleton,
  spacing,
  TextField,
} from '@/kit';
import { useGlossary } from '../data/queries';
import { useSilenceOnLeaving } from '../speech/speech';
import { GlossaryRow } from './GlossaryRow';
import { type GlossaryFilter, searchGlossary } from './search';

/**
 * Pairs of a filter value and the last part of its text key, which differ: 'dialogue' is labelled
 * by 'phrases'. `as const` keeps the values literal, so that they fit GlossaryFilter.
 */
const FILTERS = [
  ['all', 'all'],
  ['term', 'terms'],
  ['sign', 'signs'],
  ['dialogue', 'phrases'],
] as const;

export function Glossary() {
  const { t } = useTexts();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<GlossaryFilter>('all');
  // Both are read at once, so that both are there without signal.
  const everything = useGlossary();
  const phrases = useGlossary('dialogue');
  useSilenceOnLeaving();
  const source = filter === 'dialogue' ? phrases : everything;
  // Empty while the source has no data, which makes the list fall back to `whenNoRows`. Rows find
  // their place by this filtered length: if a search leaves one entry of three, that row is both
  // first and last.
  const entries = searchGlossary(source.data ?? [], filter, search);

  // An empty array is truthy, so a read that brought no entries also shows the empty notice.
  // Without data, the read goes to Unread, so a failure isn't passed off as a search without
  // matches.
  const whenNoRows = source.data ? (
    <EmptyState icon={<BookOpen size={28} color={colors.faint} />} title={t('academy.glossaryScreen.empty')} />
  ) : (
    <Unread read={source}>
      <Skeleton height={240} radius={radius.card} />
    </Unread>
  );
  return (
    <ContentSheet scroll={false} contentStyle={styles.sheet}>
      <List
        isGapless
        topInset={0}
        data={entries}
        keyExtractor={({ ulid }, index) => ulid ?? String(index)}
        filter={`${filter} ${search}`}
        ListHeaderComponent={
          <View style={[layout.stack, styles.head]}>
            <TextField
              icon={Search}
              placeholder={t('academy.glossaryScreen.search')}
              value={search}
              onChangeText={setSearch}
              autoCapitalize="none"
              autoCorrect={false}
              testID="glossary-search"
            />
            <SegmentedControl
              surface="onLight"
              options={FILTERS.map(([value, name]) => ({ value, label: t(`academy.glossaryScreen.${name}`) }))}
              value={filter}
              onChange={setFilter}
            />
          </View>
        }
        ListEmptyComponent={whenNoRows}
        renderItem={({ item, index }) => (
          <GlossaryRow entry={item} isFirst={index === 0} isLast={index === entries.length - 1} />
        )}
        testID={entries.length > 0 ? 'glossary-list' : undefined}
      />
    </ContentSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 0, paddingBottom: 0 },
  head: { marginBottom: spacing.md },
});
