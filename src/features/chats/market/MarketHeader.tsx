/*
 * Draws the head of a market conversation, with a way back, the other person's name and role, a
 * block button and the card of the item. It works before the thread has loaded: a null `chat`
 * gives a general title and hides both the button and the card.
 */
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Avatar, Ban, ChevronLeft, colors, HeaderButton, useOneAtATime } from '@/kit';
import { ThreadHeader } from '../thread/ThreadHeader';
import { ItemCard } from './ItemCard';
import { useBlockMarketChat } from './queries';
import type { MarketChat } from './records';

/** `chat` is null until the thread is loaded. */
export function MarketHeader({ ulid, chat }: { ulid: string; chat: MarketChat | null }) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { mutateAsync: block } = useBlockMarketChat(ulid);
  const name = chat?.counterpart ?? '';

  const confirmBlock = useOneAtATime(async () => {
    const title = t('chats.block.title', { name });
    // Declining ends here, before any request is made.
    if (!(await askToConfirm({ title, message: t('chats.block.body'), action: t('chats.block.confirm') }))) return;
    // The screen closes only once the block has succeeded. On failure it stays open and the error
    // is shown.
    await block().then(close, showFailure);
  });

  // The note names the other side's role: a user who is the seller sees the label for a buyer. A
  // "connection" chat gets no item card.
  return (
    <ThreadHeader
      back={
        <HeaderButton
          look="filled"
          icon={ChevronLeft}
          label={t('common.back')}
          onPress={close}
          testID="market-chat-back"
        />
      }
      avatar={<Avatar name={name} size={38} />}
      name={name || t('chats.title')}
      note={{ text: t(chat?.role === 'seller' ? 'chats.buyerRole' : 'chats.sellerRole'), color: colors.onDarkMuted }}
      action={
        chat ? (
          <HeaderButton
            look="filled"
            icon={Ban}
            label={t('chats.block.action')}
            onPress={confirmBlock}
            testID="market-chat-block"
          />
        ) : null
      }
    >
      {chat && chat.kind !== 'connection' ? <ItemCard chat={chat} /> : null}
    </ThreadHeader>
  );
}
