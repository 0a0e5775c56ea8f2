/*
 * Draws one topic as a list row, with its icon set as text in a tile.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, IconTile, ListRow } from '@/kit';
import type { ForumTopic } from './records';

type TopicRowProps = { topic: ForumTopic; onPress: () => void; divider?: boolean; testID?: string };

/**
 * A topic without posts gets no caption, rather than one that says zero.
 */
export function TopicRow({ topic: { icon, name, posts_count: count }, ...row }: TopicRowProps) {
  const { t } = useTexts();
  return (
    <ListRow
      {...row}
      left={
        <IconTile>
          <AppText style={{ fontSize: 16 }}>{icon}</AppText>
        </IconTile>
      }
      label={name}
      caption={count > 0 ? t('forum.topicPosts', { count }) : null}
    />
  );
}
