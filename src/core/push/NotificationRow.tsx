/*
 * Draws one notification as a card that can be pressed, with the icon and tint that typeRow gives
 * for its type. Whether it is unread shows as a dot and is also passed on as the selected state.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Card, colors, IconTile, layout, spacing, Touchable } from '@/kit';
import { useTimeAgo } from '../screen/useNow';
import type { AppNotification } from './notificationsApi';
import { typeRow } from './typeTable';

type Props = { notification: AppNotification; onPress: () => void; testID: string };

export function NotificationRow({ notification, onPress, testID }: Props) {
  const { type, title, body, created_at, read_at } = notification;
  const { icon: Icon, tint } = typeRow(type);
  // A missing read time means unread, be it null, undefined or empty.
  const isUnread = !read_at;
  return (
    <Touchable aria-selected={isUnread} onPress={onPress} testID={testID} pressedOpacity={0.9}>
      <Card style={styles.row}>
        <IconTile icon={Icon} color={tint} />
        <View style={layout.texts}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {title}
          </AppText>
          <AppText variant="caption" numberOfLines={2}>
            {body}
          </AppText>
          <AppText variant="caption" color={colors.muted3} style={styles.time}>
            {useTimeAgo(created_at)}
          </AppText>
        </View>
        {isUnread ? <View style={styles.dot} testID={`${testID}-unread`} /> : null}
      </Card>
    </Touchable>
  );
}

/**
 * The dot's radius is half of its 9 points, which makes it a circle; the top margin moves it down
 * from the card's upper edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  time: { fontSize: 11 },
  dot: { width: 9, height: 9, marginTop: 6, borderRadius: 4.5, backgroundColor: colors.accentPurple },
});
