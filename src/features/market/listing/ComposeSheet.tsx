/*
 * Shows a bottom sheet with two faces: a form for writing a message, and a confirmation once it
 * has gone. It holds no state of its own; the text, the sending and the current face all live in
 * the contact object, and the sheet only reports typing, sending and closing back to it. Any state
 * other than "closed" and "sent" shows the form, so a failed message can stay in the field with
 * its error. The wording can be replaced for recipients who aren't sellers.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, CheckCircle2, colors, spacing, TextField } from '@/kit';
import type { Contact } from './useContact';

type ComposeSheetProps = {
  /**
   * Just the parts that the sheet uses, so that another kind of conversation can supply them
   * without a whole Contact.
   */
  contact: Pick<Contact, 'sheet' | 'close' | 'text' | 'type' | 'error' | 'isSending' | 'send'>;
  /** For a message to somebody other than a seller. */
  words?: { title: string; placeholder: string; sentBody: string };
  /**
   * Given as a whole: a caller's object replaces the default instead of being merged with it,
   * which is why input is required here.
   */
  testIDs?: { input: string; send?: string; sent?: string; openChat?: string };
};

/** The message to the seller, and then the word that it has gone. */
export function ComposeSheet({ contact, words, testIDs = { input: 'compose-text' } }: ComposeSheetProps) {
  const { t } = useTexts();
  const router = useRouter();
  const { sheet, close, text, isSending } = contact;
  // Mere spaces already count as unsaved work, although the send button needs more than spaces.
  useUnsavedWork(text !== '');
  // Used twice, as the heading and as the spoken name of the field, so the two can't differ.
  const title = words?.title ?? t('market.detail.messageTitle');

  // Closes the sheet before navigating, so that it isn't left open over the chats. The param
  // selects the market tab there.
  const openChat = () => {
    close();
    router.dismissTo({ pathname: '/(tabs)/chats', params: { tab: 'market' } });
  };

  return (
    <BottomSheet visible={sheet !== 'closed'} onClose={close} closeLabel={t('common.cancel')} testID="compose-sheet">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {sheet === 'sent' ? (
          <>
            <View style={styles.sent} testID={testIDs.sent}>
              <CheckCircle2 size={44} color={colors.success} />
              <AppText variant="h2" role="heading" aria-live="polite">
                {t('market.detail.sentTitle')}
              </AppText>
              <AppText color={colors.muted} align="center">
                {words?.sentBody ?? t('market.detail.sentBody')}
              </AppText>
            </View>
            <Button label={t('market.detail.openChat')} onPress={openChat} testID={testIDs.openChat} />
            <Button variant="secondary" label={t('common.done')} onPress={close} />
          </>
        ) : (
          <>
            <AppText variant="h2" role="heading">
              {title}
            </AppText>
            <TextField
              multiline
              value={text}
              onChangeText={contact.type}
              readOnly={isSending}
              error={contact.error}
              placeholder={words?.placeholder ?? t('market.detail.messagePlaceholder')}
              accessibilityLabel={title}
              inputStyle={styles.text}
              testID={testIDs.input}
            />
            <Button
              label={t('market.detail.send')}
              disabled={!text.trim()}
              loading={isSending}
              onPress={contact.send}
              testID={testIDs.send}
            />
          </>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The field starts at 96 and grows with the text up to 180, then scrolls within itself, which
 * keeps the send button near. The vertical alignment matters on Android, where the text would
 * otherwise begin in the middle.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingBottom: spacing.xs },
  sent: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  text: { minHeight: 96, maxHeight: 180, textAlignVertical: 'top' },
});
