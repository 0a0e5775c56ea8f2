import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatRelativeTime, IconTile, spacing } from '@/kit';
import { notificationMeta } from './notificationMeta';
import type { AppNotification } from './notificationsApi';

type Props = { notification: AppNotification; onPress: () => void; testID: string };

export function NotificationRow({ notification, onPress, testID }: Props) {
  const { language } = useTexts();
  const { type, title, body, created_at, read_at } = notification;
  const { icon: Icon, tint } = notificationMeta(type);
  const isUnread = !read_at;
  return (
    <Pressable
      role="button"
      aria-selected={isUnread}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Card style={styles.row}>
        <IconTile>
          <Icon size={18} color={tint} />
        </IconTile>
        <View style={styles.texts}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {title}
          </AppText>
          <AppText variant="caption" numberOfLines={2}>
            {body}
          </AppText>
          <AppText variant="caption" color={colors.muted3} style={styles.time}>
            {formatRelativeTime(created_at, language)}
          </AppText>
        </View>
        {isUnread ? <View style={styles.dot} testID={`${testID}-unread`} /> : null}
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.9 },
  row: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  time: { fontSize: 11 },
  dot: { width: 9, height: 9, marginTop: 6, borderRadius: 4.5, backgroundColor: colors.accentPurple },
});
