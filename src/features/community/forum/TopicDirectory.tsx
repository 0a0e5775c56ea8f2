/*
 * Lists the forum's topics by category, and a press opens that topic's screen. One query brings
 * them all, and the grouping is done here on each render.
 */
import { StyleSheet, View } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout, Skeleton, spacing } from '@/kit';
import { useForumTopics } from './queries';
import { sortTopics } from './rules';
import { TopicRow } from './TopicRow';

/**
 * The order here is the order on screen. A topic of any other category isn't shown, and each name
 * needs its own `forum.category.` text.
 */
const CATEGORIES = ['work', 'life'] as const;

export function TopicDirectory() {
  const { t } = useTexts();
  const router = useRouter();
  const read = useForumTopics();
  const { data } = read;
  // Asks for the data, not for the query's state, so topics read before stay on screen when a
  // refresh fails.
  if (!data) {
    return (
      <Unread read={read} title="forum.error">
        <Card style={layout.stack}>
          <Skeleton width="55%" />
          <Skeleton width="70%" />
          <Skeleton width="45%" />
        </Card>
      </Unread>
    );
  }
  return CATEGORIES.map((category) => {
    // Filtering keeps the sorted order within a category. A category without topics draws no
    // heading. The last row has no divider: of 3 topics, places 0 and 1 are below 2 and get one.
    const topics = sortTopics(data.data).filter((topic) => topic.category === category);
    return topics.length === 0 ? null : (
      <View key={category} style={layout.stackSm}>
        <AppText variant="micro" role="heading">
          {t(`forum.category.${category}`)}
        </AppText>
        <Card padded={false} style={styles.rows}>
          {topics.map((topic, place) => (
            <TopicRow
              key={topic.ulid}
              topic={topic}
              divider={place < topics.length - 1}
              onPress={() => router.push({ pathname: '/forum/topic/[slug]', params: { slug: topic.slug } })}
              testID={`topic-${topic.slug}`}
            />
          ))}
        </Card>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: spacing.screen },
});
