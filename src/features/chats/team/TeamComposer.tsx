/*
 * Lets the user write to a colleague: text, quick emoji, a photo or video, or a voice message.
 * Everything goes out through the one `send` of `useSendMessage`, text as `body` and the rest as
 * `attachment`. The draft is shared by the field, the emoji bar and the send button, and whether
 * it holds text decides if the send button or the microphone is offered.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, IconButton, layout, Paperclip, Send, Smile, spacing, Touchable, useOneAtATime } from '@/kit';
import { pickPhotoOrVideo } from '@/media/pick';
import { showDialog } from '@/platform/ui/dialogs';
import { ComposerStrip, MessageField, RoundButton } from '../thread/composerParts';
import { showNotSent } from '../thread/notSent';
import { palette } from '../thread/palette';
import { useDraft } from '../thread/useDraft';
import { MicButton } from '../voice/MicButton';
import type { ChatAttachment } from './records';
import { useSendMessage } from './useSendMessage';

/**
 * The space is the separator, so no entry may contain one. Each emoji also serves as the React key
 * and in the test ID, so it may be listed only once.
 */
const QUICK_EMOJI = '👍 🙏 😂 ❤️ 🔥 😅 😎 🤝 💪 👌 ✅ ⏰ 🚛 🛞 ⛽ 📦 🗺️ 🌙 ☀️ 😴'.split(' ');

type TeamComposerProps = {
  ulid: string;
  /** Whom it writes to; undefined until that is known. */
  name: string | undefined;
};

export function TeamComposer({ ulid, name }: TeamComposerProps) {
  const { t } = useTexts();
  const send = useSendMessage(ulid);
  const draft = useDraft();
  const [showsEmoji, setShowsEmoji] = useState(false);
  const hasText = draft.text.trim() !== '';

  function onSendText() {
    const body = draft.now().trim();
    if (!body) return;
    // The field is emptied before the request, so the next message can be typed at once. This is
    // also why the failure handler has to bring the text back.
    draft.set('');
    send({ body }).catch((failure: unknown) => {
      // The text returns only to a blank field. If "Hi" fails after "Next" has been typed, "Next"
      // stays and "Hi" is passed to `showNotSent` alone.
      if (!draft.now().trim()) draft.set(body);
      showNotSent(failure, body, name);
    });
  }

  // Used for picked files as well as by the microphone button. The promise is not awaited, so
  // failures must be caught here.
  const attach = (attachment: ChatAttachment) => void send({ attachment }).catch(showNotSent);

  const onAttach = useOneAtATime(async () => {
    const picked = await pickPhotoOrVideo().catch(showNotSent);
    // This must come before the check for an empty result: "refused" is a non-empty string and
    // would otherwise be spread as if it were a file.
    if (picked === 'refused') {
      return showDialog({ title: t('documents.permissionTitle'), message: t('documents.permissionBody') });
    }
    if (!picked) return;
    // Only the duration is renamed for the attachment record; the other fields pass through
    // unchanged.
    const { durationMs, ...file } = picked;
    attach({ ...file, duration_ms: durationMs });
  });

  // The microphone button stays mounted and is merely told to hide, so typing doesn't discard
  // state it may hold. A chosen emoji is added at the end of the current draft, wherever the
  // cursor is.
  return (
    <>
      {showsEmoji ? <EmojiBar onPick={(emoji) => draft.set(draft.now() + emoji)} /> : null}
      <ComposerStrip restingRoom={spacing.md}>
        <IconButton
          icon={Smile}
          size={24}
          color={showsEmoji ? palette.send : colors.muted3}
          label={t('chats.emoji')}
          onPress={() => setShowsEmoji(!showsEmoji)}
          style={styles.tool}
          testID="chat-emoji-toggle"
        />
        <MessageField value={draft.text} onChangeText={draft.set} testID="chat-input" />
        <IconButton
          icon={Paperclip}
          size={22}
          color={colors.muted3}
          label={t('chats.attach')}
          onPress={onAttach}
          style={styles.tool}
          testID="chat-attach"
        />
        {hasText ? <RoundButton icon={Send} label={t('chats.send')} onPress={onSendText} testID="chat-send" /> : null}
        <MicButton isHidden={hasText} onSent={attach} />
      </ComposerStrip>
    </>
  );
}

/**
 * With "always", a tap reaches the emoji and leaves the keyboard open, so several can be picked in
 * a row.
 */
const EmojiBar = ({ onPick }: { onPick: (emoji: string) => void }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="always" style={styles.bar}>
    {QUICK_EMOJI.map((emoji) => (
      <Touchable
        key={emoji}
        aria-label={emoji}
        onPress={() => onPick(emoji)}
        style={[layout.centred, styles.key]}
        testID={`chat-emoji-${emoji}`}
      >
        <AppText style={styles.emoji}>{emoji}</AppText>
      </Touchable>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  // Its touch area reaches into the gaps beside it.
  tool: { width: 44, height: 44, marginHorizontal: -6 },
  bar: { height: 56, flexGrow: 0, flexShrink: 0, backgroundColor: colors.surface },
  key: { width: 48, height: 56 },
  emoji: { fontSize: 26 },
});
