/*
 * Draws the two kinds of row in the connections list, both on PersonCard with round buttons at the
 * end. A request row accepts or declines through its own mutations, while a connection row opens a
 * chat itself and leaves recommending to its parent. Failures of these calls go to showFailure.
 */
import { StyleSheet } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  Check,
  colors,
  formatPhone,
  type LucideIcon,
  MessageCircle,
  radius,
  type TapBin,
  ThumbsUp,
  Touchable,
  TouchMargin,
  useOneAtATime,
  X,
} from '@/kit';
import { useAcceptRequest, useDeclineRequest, useOpenConnectionChat } from '../mutations';
import { PersonCard } from '../PersonCard';
import type { Connection } from '../records';

/**
 * Decline passes through the tapBin handed down by the list, while accept calls answer directly.
 * Someone who joined from the user's invite gets that as the caption in place of the phone number.
 */
export function RequestRow({ request, tapBin }: { request: Connection; tapBin: TapBin }) {
  const { t } = useTexts();
  const { ulid, name, phone, avatar_url, from_invite } = request;
  const accept = useAcceptRequest();
  const decline = useDeclineRequest();
  // Both buttons share this one guard and pass in the mutation to run, so accepting and declining
  // exclude each other. A failure is shown and leaves both isSuccess flags false, so the user can
  // answer again; after a success, every later tap does nothing.
  const answer = useOneAtATime(({ mutateAsync }: typeof accept) =>
    // The row stays until the list has been read again, and takes no second answer meanwhile.
    accept.isSuccess || decline.isSuccess ? undefined : mutateAsync(ulid).catch(showFailure),
  );
  return (
    <PersonCard
      name={name}
      picture={avatar_url}
      caption={from_invite ? t('connections.viaInvite') : formatPhone(phone)}
      testID={`request-${ulid}`}
    >
      <RoundButton
        icon={X}
        label={t('connections.decline')}
        about={name}
        onPress={() => tapBin(() => answer(decline))}
        testID={`decline-${ulid}`}
      />
      <RoundButton
        icon={Check}
        label={t('connections.accept')}
        about={name}
        onPress={() => answer(accept)}
        testID={`accept-${ulid}`}
        isFilled
      />
    </PersonCard>
  );
}

export function ConnectionRow({ connection, onRecommend }: { connection: Connection; onRecommend: () => void }) {
  const { t } = useTexts();
  const router = useRouter();
  const { ulid, name, phone, avatar_url } = connection;
  const { mutateAsync: openChat } = useOpenConnectionChat();
  // The chat's ulid comes from the server, so the route is pushed only once openChat resolves. As
  // the second argument of then, showFailure handles a rejected openChat but not an error thrown
  // by the push.
  const message = useOneAtATime(() =>
    openChat(ulid).then(
      (chat) => router.push({ pathname: '/chats/market/[ulid]', params: { ulid: chat } }),
      showFailure,
    ),
  );
  return (
    <PersonCard name={name} picture={avatar_url} caption={formatPhone(phone)} testID={`connection-${ulid}`}>
      <RoundButton
        icon={ThumbsUp}
        label={t('connections.recommend')}
        about={name}
        onPress={onRecommend}
        testID={`recommend-${ulid}`}
      />
      <RoundButton
        icon={MessageCircle}
        label={t('connections.message')}
        about={name}
        onPress={message}
        testID={`message-${ulid}`}
      />
    </PersonCard>
  );
}

type RoundButtonProps = {
  icon: LucideIcon;
  label: string;
  /**
   * The person's name, read out as the button's value, because the labels are the same on every
   * row.
   */
  about: string;
  onPress: () => void;
  isFilled?: boolean;
  testID: string;
};

/**
 * The handler is called without arguments, so the press event never reaches it. Filled marks the
 * main choice, here accepting, and needs the light icon colour on its purple ground.
 */
const RoundButton = ({ icon: Icon, label, about, onPress, isFilled = false, testID }: RoundButtonProps) => (
  <Touchable
    aria-label={label}
    aria-valuetext={about}
    onPress={() => onPress()}
    style={[styles.round, isFilled ? styles.filled : styles.outlined]}
    testID={testID}
  >
    <Icon size={18} color={isFilled ? colors.onDark : colors.ink} />
    <TouchMargin x={4} y={4} />
  </Touchable>
);

const styles = StyleSheet.create({
  round: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
  filled: { backgroundColor: colors.accentPurple },
  outlined: { borderWidth: 1.5, borderColor: colors.hairline3 },
});
