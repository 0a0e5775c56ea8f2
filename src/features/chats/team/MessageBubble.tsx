/*
 * Draws one message of a team thread from a row that `threadRow` has already worked out, so day
 * label, grouping and time are not decided here. A message of a few emoji stands large and without
 * a bubble; anything else gets a bubble with its attachment, text, or both. Either way `Meta`
 * closes it with the time and, where it applies, the state of delivery.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Check, CheckCheck, colors, radius, spacing } from '@/kit';
import { metaColor, palette } from '../thread/palette';
import { spoken } from '../thread/spoken';
import { AttachmentView } from './AttachmentView';
import type { ChatMessage } from './records';
import { emojiOnlyCount, type ThreadRow } from './threadRules';

type MessageBubbleProps = { row: ThreadRow; author: string | undefined };

/** One message, under its day's separator when it is the first of that day. */
export function MessageBubble({ row, author }: MessageBubbleProps) {
  const { message, time, dayLabel, first, tail } = row;
  const { mine, attachment } = message;
  // A message may come without text, as an attachment can. The empty string lets the emoji count
  // and the check before drawing treat both cases alike.
  const body = message.body ?? '';
  // With an attachment the count is forced to 0, so a caption of "👍" stays in the bubble below its
  // picture and isn't drawn large on its own.
  const emoji = attachment ? 0 : emojiOnlyCount(body);
  // The first message of a group stands 8 from the one above, the following ones 2, which makes a
  // run from one side read as a block.
  const place = [mine ? styles.right : styles.left, { marginTop: first ? 8 : 2 }];
  // An attachment has controls of its own, and is always the user's.
  const speech = attachment ? null : spoken(author, body, time);
  // When `speech` is null, spreading it adds no props. In the style list `tight` must come after
  // `bubble`: both set the padding, and the later one wins, so an attachment sits 4 from the edge
  // while `caption` gives the text below it more room.
  return (
    <View testID={`chat-message-${message.ulid}`}>
      {dayLabel ? (
        <AppText variant="micro" style={styles.day}>
          {dayLabel}
        </AppText>
      ) : null}
      {emoji > 0 ? (
        <View {...speech} style={place}>
          <AppText style={emoji === 1 ? styles.oneEmoji : styles.fewEmoji}>{body.trim()}</AppText>
          <Meta message={message} time={time} color={colors.muted2} />
        </View>
      ) : (
        <View
          {...speech}
          style={[
            place,
            styles.bubble,
            { backgroundColor: mine ? palette.outgoing : palette.incoming },
            tail && (mine ? styles.rightTail : styles.leftTail),
            attachment && styles.tight,
          ]}
        >
          {attachment ? <AttachmentView attachment={attachment} mine={mine} /> : null}
          <View style={attachment && styles.caption}>
            {body ? <AppText>{body}</AppText> : null}
            <Meta message={message} time={time} color={metaColor(mine)} />
          </View>
        </View>
      )}
    </View>
  );
}

/** A message with an attachment reaches nobody, so it gets words in place of a tick. */
function Meta({ message, time, color }: { message: ChatMessage; time: string; color: string }) {
  // Ticks appear only on the user's own messages without an attachment. Other people's messages
  // show the time alone.
  const { t } = useTexts();
  return (
    <View style={styles.meta}>
      {message.attachment ? (
        <AppText variant="caption" style={styles.onlyHere}>
          {t('chats.onlyHere')}
        </AppText>
      ) : null}
      <AppText variant="micro" color={color}>
        {time}
      </AppText>
      {message.mine && !message.attachment ? <ReadChecks message={message} /> : null}
    </View>
  );
}

/**
 * The test ID changes along with the icon, so a test can tell read from sent without looking at
 * the drawing.
 */
const ReadChecks = ({ message }: { message: ChatMessage }) => (
  <View testID={message.read ? 'chat-tick-read' : 'chat-tick-sent'}>
    {message.read ? <CheckCheck size={14} color={palette.checkRead} /> : <Check size={14} color={palette.checkSent} />}
  </View>
);

/**
 * Each emoji size has a line height about ten above its font size, leaving room for the glyph.
 * `onlyHere` may shrink, and its automatic right margin pushes the time to the far end of the
 * line.
 */
const styles = StyleSheet.create({
  day: {
    alignSelf: 'center',
    marginTop: spacing.md,
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.8)',
    letterSpacing: 0.4,
  },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
  bubble: {
    maxWidth: '78%',
    paddingVertical: 7,
    paddingHorizontal: spacing.md,
    borderRadius: 18,
    boxShadow: '0 1px 2px rgba(17,27,64,0.14)',
  },
  leftTail: { borderBottomLeftRadius: 4 },
  rightTail: { borderBottomRightRadius: 4 },
  tight: { paddingVertical: 4, paddingHorizontal: 4 },
  caption: { paddingVertical: 2, paddingHorizontal: spacing.sm },
  oneEmoji: { fontSize: 48, lineHeight: 58 },
  fewEmoji: { fontSize: 34, lineHeight: 44 },
  meta: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: spacing.xs, marginTop: 2 },
  onlyHere: { flexShrink: 1, marginRight: 'auto', fontSize: 11 },
});
