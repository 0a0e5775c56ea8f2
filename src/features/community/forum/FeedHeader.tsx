/*
 * Draws a strip of topic chips and two link rows, and keeps no choice of its own. The chosen slug
 * comes in as `topic` and a press goes out through `onTopic`, so the owner must pass the new value
 * back for the highlight to move. `null` stands for all topics. The last chip and the two rows
 * navigate instead and leave the choice as it is.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, ListRow, MapPin, radius, Shuffle, spacing, Touchable, TouchMargin } from '@/kit';
import { useForumTopics } from './queries';
import { sortTopics, topicLabel } from './rules';

type FeedHeaderProps = { topic: string | null; onTopic: (slug: string | null) => void };

/** Above the community's posts: the topics to narrow them by, and the ways to the facilities and the voice chat. */
export function FeedHeader({ topic: chosen, onTopic }: FeedHeaderProps) {
  const { t } = useTexts();
  const router = useRouter();
  // While the topics are being read, or if that fails, this is an empty list. The first and last
  // chips and the links still work then, and no error shows here.
  const topics = sortTopics(useForumTopics().data?.data ?? []);
  // Chips are matched by slug. A `topic` that isn't in the list lights none of them, not even the
  // one for all topics, which needs `null`.
  return (
    <View style={styles.header}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        <TopicChip
          label={t('forum.chips.all')}
          active={chosen === null}
          onPress={() => onTopic(null)}
          testID="topic-chip-all"
        />
        {topics.map((topic) => (
          <TopicChip
            key={topic.slug}
            label={topicLabel(topic)}
            active={topic.slug === chosen}
            onPress={() => onTopic(topic.slug)}
            testID={`topic-chip-${topic.slug}`}
          />
        ))}
        <TopicChip
          label={t('forum.chips.directory')}
          active={false}
          onPress={() => router.push('/forum/topics')}
          testID="topic-chip-directory"
        />
      </ScrollView>
      <Card elevation="none" padded={false} style={styles.links}>
        <ListRow
          icon={MapPin}
          label={t('forum.facilitiesLink')}
          onPress={() => router.push('/facilities')}
          divider
          testID="forum-facilities-link"
        />
        <ListRow
          icon={Shuffle}
          label={t('forum.rouletteLink')}
          onPress={() => router.push('/roulette')}
          testID="forum-roulette-link"
        />
      </Card>
    </View>
  );
}

type TopicChipProps = { label: string; active: boolean; onPress: () => void; testID: string };

/**
 * `press` holds the handler and the test id. The chosen state reaches screen readers through the
 * two aria props and the eye through border, background and text colour, so all of them must
 * follow the same flag.
 */
const TopicChip = ({ label, active, ...press }: TopicChipProps) => (
  <Touchable
    aria-pressed={active}
    aria-selected={active}
    {...press}
    pressedOpacity={0.7}
    style={[styles.chip, active && styles.active]}
  >
    <AppText variant="label" numberOfLines={1} color={active ? colors.accentPurple : colors.muted}>
      {label}
    </AppText>
    <TouchMargin y={spacing.xs} />
  </Touchable>
);

/**
 * The strip's negative margin cancels a parent's side padding of `spacing.screen`, so the chips
 * scroll from edge to edge. The same padding inside puts the first chip back in line: if the value
 * were 16, -16 + 16 = 0.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.sm, marginBottom: spacing.md },
  strip: { marginHorizontal: -spacing.screen },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingVertical: spacing.xs },
  chip: {
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.hairline,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  active: { borderColor: colors.accentPurple, backgroundColor: colors.indigoTint },
  links: { paddingHorizontal: spacing.screen },
});
