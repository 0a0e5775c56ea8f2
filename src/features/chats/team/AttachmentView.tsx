/*
 * Draws the attachment of a message according to its type. Voice goes to a component of its own;
 * pictures and videos share one tile, whose size comes from `tileSize`, so both take up the same
 * room for the same dimensions.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, Play, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { durationText } from '../voice/durationText';
import { VoiceBubble } from '../voice/VoiceBubble';
import type { ChatAttachment } from './records';
import { tileSize } from './threadRules';

export function AttachmentView({ attachment, mine }: { attachment: ChatAttachment; mine: boolean }) {
  const { t } = useTexts();
  const { type, uri, duration_ms } = attachment;
  // Voice leaves before a size is worked out, since it isn't drawn as a tile.
  if (type === 'voice') return <VoiceBubble attachment={attachment} mine={mine} />;
  const size = tileSize(attachment);
  if (type === 'image') return <Picture uri={uri} style={[styles.tile, size]} accessibilityLabel={t('chats.photo')} />;
  // Whatever is neither voice nor image ends up here and is drawn as a video: a dark tile with a
  // play symbol, not a frame of the film.
  return (
    <View style={[layout.centred, styles.tile, styles.video, size]}>
      <View style={[layout.centred, styles.badge]}>
        <Play size={22} color={colors.onDark} fill={colors.onDark} />
      </View>
      {duration_ms ? (
        <AppText variant="micro" color={colors.onDark} style={styles.duration}>
          {durationText(duration_ms)}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The width limit keeps a tile from growing wider than its parent, whatever `tileSize` returns.
 * The duration is positioned absolutely, so it doesn't push the play symbol off centre.
 */
const styles = StyleSheet.create({
  tile: { maxWidth: '100%', borderRadius: 14 },
  video: { backgroundColor: '#1B2536' },
  badge: { width: 48, height: 48, borderRadius: radius.full, backgroundColor: 'rgba(255,255,255,0.22)' },
  duration: {
    position: 'absolute',
    right: spacing.sm,
    bottom: spacing.sm,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: radius.badge,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
