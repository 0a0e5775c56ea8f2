/*
 * Shows one conversation from the marketplace: header, message bubbles and a field to answer in. A
 * single thread query feeds all three, so until it has loaded the header gets null, the list is
 * empty and the composer has no name to use. The composer keeps its own draft and sends through a
 * mutation, which has the thread fetched again once it has settled.
 */
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTimeAgo } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Send, spacing, useBusy } from '@/kit';
import { ComposerStrip, MessageField, RoundButton } from '../thread/composerParts';
import { showNotSent } from '../thread/notSent';
import { metaColor, palette } from '../thread/palette';
import { spoken } from '../thread/spoken';
import { ThreadBody } from '../thread/ThreadBody';
import { useDraft } from '../thread/useDraft';
import { MarketHeader } from './MarketHeader';
import { useMarketThread, useSendMarketMessage } from './queries';
import type { MarketChatMessage } from './records';

export function MarketConversation({ ulid }: { ulid: string }) {
  const { t } = useTexts();
  const { data, error, refetch } = useMarketThread(ulid);
  // Loaded data wins over an error. An empty thread keeps its hint when a later poll fails, and a
  // thread with messages keeps them without a notice; the failure card appears only if nothing was
  // ever loaded.
  const notice =
    data?.data.length === 0 ? (
      <AppText variant="caption" align="center">
        {t('chats.marketThreadEmpty')}
      </AppText>
    ) : error && !data ? (
      <FailedCard error={error} onRetry={refetch} />
    ) : null;
  return (
    <>
      <MarketHeader ulid={ulid} chat={data?.chat ?? null} />
      <ThreadBody
        rows={data?.data ?? []}
        keyOf={(message) => message.ulid}
        draw={(message) => (
          <MarketBubble message={message} author={message.mine ? t('chats.you') : data?.chat?.counterpart} />
        )}
        notice={notice}
      >
        <MarketComposer ulid={ulid} name={data?.chat?.counterpart} />
      </ThreadBody>
    </>
  );
}

type MarketBubbleProps = { message: MarketChatMessage; author: string | null | undefined };

/**
 * The relative time is both drawn and passed to `spoken` with author and body, so what is seen and
 * what is handed over for speech come from the same value.
 */
function MarketBubble({ message: { ulid, body, sent_at, mine }, author }: MarketBubbleProps) {
  const time = useTimeAgo(sent_at);
  return (
    <View
      {...spoken(author, body, time)}
      style={[styles.bubble, mine ? styles.own : styles.others]}
      testID={`market-msg-${ulid}`}
    >
      <AppText>{body}</AppText>
      <AppText variant="micro" color={metaColor(mine)} align="right" style={styles.time}>
        {time}
      </AppText>
    </View>
  );
}

type MarketComposerProps = { ulid: string; name: string | null | undefined };

function MarketComposer({ ulid, name }: MarketComposerProps) {
  const { t } = useTexts();
  const { mutateAsync: send } = useSendMarketMessage(ulid);
  const draft = useDraft();
  // Blank text counts as empty. This both dims and disables the button, while a running send only
  // disables it.
  const isEmpty = draft.text.trim() === '';

  const [isSending, submit] = useBusy(async () => {
    // The text is taken from the draft at the time of the call, and kept untrimmed because
    // `clearSent` compares the field with it. With "Hi " sent and "Hi there" in the field by the
    // time the answer comes, the first three characters go and "there" stays. If the beginning was
    // edited meanwhile, the field is left as it is.
    const sent = draft.now();
    if (!sent.trim()) return;
    // Only what was sent leaves the field: the user may have typed on meanwhile.
    const clearSent = () => draft.now().startsWith(sent) && draft.set(draft.now().slice(sent.length).trimStart());
    // The text leaves the field only after success. A failed send skips `clearSent`, so the words
    // remain there to be sent again while `showNotSent` reports the failure.
    await send(sent.trim()).then(clearSent, (failure) => showNotSent(failure, sent.trim(), name));
  });

  return (
    <ComposerStrip>
      <MessageField value={draft.text} onChangeText={draft.set} testID="market-chat-input" />
      <RoundButton
        icon={Send}
        label={t('market.detail.send')}
        onPress={submit}
        disabled={isEmpty || isSending}
        dimmed={isEmpty}
        testID="market-chat-send"
      />
    </ComposerStrip>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '80%',
    marginTop: 6,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
  },
  own: { alignSelf: 'flex-end', borderBottomRightRadius: 4, backgroundColor: palette.outgoing },
  others: { alignSelf: 'flex-start', borderBottomLeftRadius: 4, backgroundColor: colors.surface },
  time: { marginTop: 2, textTransform: 'none', letterSpacing: 0 },
});
