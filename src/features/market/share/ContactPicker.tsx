/*
 * Shows a list of contacts under a row that leads back, and hands the pressed one to its parent.
 * It fetches nothing itself: the parent passes in the whole query, whose state decides between the
 * list, a placeholder, a failed read with a retry, and a line saying there is nobody.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hasRefused } from '@/core/api/errors';
import { FailedRead } from '@/core/screen/FailedRead';
import { roleLabel } from '@/features/chats/roles';
import type { ChatContact } from '@/features/chats/team/records';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, ChevronLeft, colors, layout, Skeleton, spacing, Touchable } from '@/kit';

type ContactPickerProps = {
  contacts: UseQueryResult<ChatContact[]>;
  onPick: (contact: ChatContact) => void;
  onBack: () => void;
};

/** The people of the user's company, to send something to. */
export function ContactPicker({ contacts, onPick, onBack }: ContactPickerProps) {
  const { t } = useTexts();
  const { data, isPending, error, refetch } = contacts;

  // Asked only when there is no contact to list, so a failed refetch doesn't hide contacts that
  // are already loaded. Loading is checked first, since an unanswered query has no data either and
  // would read as nobody.
  const withoutContacts = () => {
    if (isPending) return <Skeleton height={38} />;
    // The server refuses somebody who has no company, and so nobody to write to.
    if (error && !hasRefused(error)) return <FailedRead error={error} onRetry={() => refetch()} />;
    // Reached by an empty list as well as by a refusal, where trying again would not help.
    return (
      <AppText color={colors.muted} style={styles.nobody}>
        {t('market.shareSheet.noContacts')}
      </AppText>
    );
  };

  return (
    <>
      <Touchable onPress={onBack} style={styles.row}>
        <ChevronLeft size={22} color={colors.ink} />
        <AppText variant="h2">{t('market.shareSheet.pickContact')}</AppText>
      </Touchable>
      <ScrollView keyboardShouldPersistTaps="handled">
        {data?.length
          ? data.map((contact) => (
              <Touchable key={contact.ulid} onPress={() => onPick(contact)} style={styles.row}>
                <Avatar name={contact.name} uri={contact.avatar_url} size={38} />
                <View style={layout.fill}>
                  <AppText variant="bodyStrong">{contact.name}</AppText>
                  <AppText variant="caption">{roleLabel(contact.role, t)}</AppText>
                </View>
              </Touchable>
            ))
          : withoutContacts()}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44, paddingVertical: spacing.sm },
  nobody: { paddingVertical: spacing.screen },
});
