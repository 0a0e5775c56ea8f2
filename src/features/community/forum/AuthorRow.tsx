/*
 * Draws one line about who wrote something and how long ago. Without a picture address the
 * initials take its place, in a circle of the same size, so the row keeps its shape either way.
 */
import { StyleSheet, View } from 'react-native';
import { useTimed } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, initials, layout } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { ForumAuthor } from './records';
import { levelBadgeTone, timeAgo } from './rules';

type AuthorRowProps = { author: ForumAuthor; createdAt: string; compact?: boolean };

export function AuthorRow({ author, createdAt, compact = false }: AuthorRowProps) {
  const { t } = useTexts();
  const time = useTimed((now) => timeAgo(createdAt, now, t));
  // An author without a level is shown as level 1. The default covers a missing member, not
  // `null`.
  const { avatar_url, display_name, level = 1 } = author;
  // The radius is half the side, which makes the square a circle: 24 gives 12, and 32 gives 16.
  const size = compact ? 24 : 32;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[layout.rowSm, styles.row]}>
      {avatar_url ? (
        <Picture uri={avatar_url} recyclingKey={avatar_url} style={[styles.avatar, circle]} />
      ) : (
        <View style={[layout.centred, styles.avatar, circle]}>
          <AppText variant="badge" color={colors.muted}>
            {initials(display_name)}
          </AppText>
        </View>
      )}
      <AppText variant={compact ? 'caption' : 'bodyStrong'} numberOfLines={1} style={styles.name}>
        {display_name}
      </AppText>
      <Badge tone={levelBadgeTone(level)} style={styles.level}>
        {t('forum.levelBadge', { level })}
      </Badge>
      <AppText variant="caption" color={colors.muted3} style={styles.time}>
        {time}
      </AppText>
    </View>
  );
}

/**
 * The name may shrink, so a long one is cut within its line. The auto margin takes the free width
 * and moves the time to the far end.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1 },
  avatar: { backgroundColor: colors.iconTileBg },
  name: { flexShrink: 1 },
  level: { alignSelf: 'center' },
  time: { marginLeft: 'auto' },
});
