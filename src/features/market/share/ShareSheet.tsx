/*
 * Shows a bottom sheet with two faces, a grid of share targets and a list of colleagues, and one
 * flag decides which is drawn. The title and link arrive as the rest of the props and go to
 * `shareLinks` for an app's web page, or to `shareMessage` for the system share and the chat
 * message. Each of the three ways to share closes the sheet first and does its work afterwards, so
 * the result of a chat message is told in a dialog.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText, showFailedWrite } from '@/core/form/failures';
import { sendMessage } from '@/features/chats/team/api';
import { useChatContacts } from '@/features/chats/team/queries';
import type { ChatContact } from '@/features/chats/team/records';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BottomSheet,
  colors,
  type LucideIcon,
  MessageCircle,
  MessagesSquare,
  radius,
  Send,
  Share2,
  spacing,
  Touchable,
  useOneAtATime,
} from '@/kit';
import { openLink } from '@/platform/sharing/links';
import { shareText } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { ContactPicker } from './ContactPicker';
import { type Shared, shareLinks, shareMessage } from './shareLinks';

/**
 * The first entry is a key of `shareLinks` as well as the end of a text key, so a new app needs
 * both. A string in the icon's place is drawn as a letter. `as const` keeps the names literal,
 * which lets `open(app)` pass the type check.
 */
const APPS = [
  ['whatsapp', MessageCircle, '#25D366'],
  ['telegram', Send, '#229ED9'],
  ['facebook', 'f', '#1877F2'],
] as const;

type ShareSheetProps = Shared & { visible: boolean; onClose: () => void; testID?: string };

/** Sends a title and a link to a messenger, to a colleague in the team chat, or to any other app. */
export function ShareSheet({ visible, onClose, testID = 'share-sheet', ...shared }: ShareSheetProps) {
  const { t } = useTexts();
  const contacts = useChatContacts();
  const [isPicking, setIsPicking] = useState(false);
  // The ulids of colleagues whose message is still on its way. It is a ref because a second press
  // must see the change at once, before any render, and because nothing on screen depends on it.
  const sendingTo = useRef(new Set<string>());

  // The flag is reset as well, or a sheet that stays mounted would open on the colleagues the next
  // time.
  const close = () => {
    setIsPicking(false);
    onClose();
  };

  // A falsy answer from `openLink` is told as a failure, with no error to pass on.
  const open = useOneAtATime(async (target: keyof ReturnType<typeof shareLinks>) => {
    close();
    if (!(await openLink(shareLinks(shared)[target]))) showFailedWrite('market.shareSheet.failed', undefined);
  });
  const handOver = () => {
    close();
    void shareText(shareMessage(shared));
  };
  // A double press sends once; a slow message to one colleague doesn't hold up the next one's.
  const send = ({ ulid, name }: ChatContact) => {
    close();
    if (sendingTo.current.has(ulid)) return;
    // Marked before the request starts and unmarked after either outcome, so a message that failed
    // can be sent again.
    sendingTo.current.add(ulid);
    // Both handlers go to one `then`, so the second hears of a failed request only, not of an
    // error thrown by the first.
    void sendMessage(ulid, { body: shareMessage(shared) })
      .then(
        () => showDialog({ title: t('market.shareSheet.sent', { name }) }),
        (failure) => showFailedWrite('market.shareSheet.failed', failure, failureText(failure, t), name),
      )
      .finally(() => sendingTo.current.delete(ulid));
  };

  return (
    <BottomSheet visible={visible} onClose={close} closeLabel={t('common.cancel')} testID={testID}>
      {isPicking ? (
        <ContactPicker contacts={contacts} onPick={send} onBack={() => setIsPicking(false)} />
      ) : (
        <>
          <AppText variant="h2" role="heading">
            {t('market.shareSheet.title')}
          </AppText>
          <View style={styles.targets}>
            {APPS.map(([app, icon, color]) => (
              <Target
                key={app}
                label={t(`invite.share.targets.${app}`)}
                icon={icon}
                color={color}
                onPress={() => open(app)}
              />
            ))}
            <Target
              label={t('market.shareSheet.inApp')}
              icon={MessagesSquare}
              color={colors.accentPurple}
              onPress={() => setIsPicking(true)}
            />
            <Target label={t('market.shareSheet.more')} icon={Share2} color={colors.muted} onPress={handOver} />
          </View>
        </>
      )}
    </BottomSheet>
  );
}

type TargetProps = { label: string; icon: LucideIcon | string; color: string; onPress: () => void };

/**
 * The icon is renamed with a capital because JSX reads a lower-case tag as a built-in element, not
 * as a variable.
 */
const Target = ({ label, icon: Icon, color, onPress }: TargetProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.target}>
    <View style={[styles.circle, { backgroundColor: color }]}>
      {typeof Icon === 'string' ? (
        <AppText variant="h1" color={colors.onDark}>
          {Icon}
        </AppText>
      ) : (
        <Icon size={24} color={colors.onDark} />
      )}
    </View>
    <AppText variant="caption" color={colors.ink} align="center" numberOfLines={2}>
      {label}
    </AppText>
  </Touchable>
);

/**
 * At a quarter of the width, four targets fill a row and the fifth wraps to the next. Only the
 * rows have a gap, as one between columns would push the fourth target off its row.
 */
const styles = StyleSheet.create({
  targets: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.screen, paddingVertical: spacing.screen },
  target: { width: '25%', alignItems: 'center', gap: 6 },
  circle: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
});
