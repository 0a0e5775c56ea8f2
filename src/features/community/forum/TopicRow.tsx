import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, IconTile, spacing } from '@/kit';
import type { ForumTopic } from './records';

type TopicRowProps = { topic: ForumTopic; onPress: () => void; divider?: boolean; testID?: string };

export function TopicRow({ topic, divider = false, ...press }: TopicRowProps) {
  const { t } = useTexts();
  return (
    <Pressable
      role="button"
      {...press}
      style={({ pressed }) => [styles.row, divider && styles.divider, pressed && styles.pressed]}
    >
      <IconTile>
        <AppText style={styles.emoji}>{topic.icon}</AppText>
      </IconTile>
      <View style={styles.texts}>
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
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  divider: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { opacity: 0.6 },
  emoji: { fontSize: 16 },
  texts: { flex: 1 },
  name: { fontSize: 14.5 },
});
