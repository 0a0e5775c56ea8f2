import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, IconTile, layout, spacing, Touchable } from '@/kit';
import type { ForumTopic } from './records';

type TopicRowProps = { topic: ForumTopic; onPress: () => void; divider?: boolean; testID?: string };

export function TopicRow({ topic, divider = false, ...press }: TopicRowProps) {
  const { t } = useTexts();
  return (
    <Touchable {...press} style={[layout.row, styles.row, divider && layout.ruleBelow]}>
      <IconTile>
        <AppText style={styles.emoji}>{topic.icon}</AppText>
      </IconTile>
      <View style={layout.fill}>
        <AppText variant="label" numberOfLines={1} style={styles.name}>
          {topic.name}
        </AppText>
        {topic.posts_count > 0 ? (
          <AppText variant="caption" color={colors.muted3}>
            {t('forum.topicPosts', { count: topic.posts_count })}
          </AppText>
        ) : null}
      </View>
      <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: spacing.md },
  emoji: { fontSize: 16 },
  name: { fontSize: 14.5 },
});
