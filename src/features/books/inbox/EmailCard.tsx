/*
 * Shows which e-mail a statement belongs to, and warns when its draft wasn't recognized or it is a
 * duplicate. The card is drawn in each state of the read and fills in once there is data.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator, View } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { hasText, useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, dotted, layout, Mail } from '@/kit';
import type { InboxEmail } from './inbox';

/** The e-mail that a statement comes from, above its form. */
export function EmailCard({ read }: { read: UseQueryResult<InboxEmail> }) {
  const { t } = useTexts();
  const email = read.data;
  // Ends in "undefined" until the e-mail is there, but is used only after that. A status without a
  // hint of its own gets the default one.
  const hint = `vault.inbox.manualHint.${email?.status}`;
  // `isLoadingError` means a failure with no earlier data, so a failed refetch leaves the e-mail
  // standing without an error. A missing draft counts as not recognized.
  return (
    <Card style={layout.stackSm}>
      <View style={layout.rowSm}>
        <Mail size={18} color={colors.accentPurple} />
        <AppText variant="bodyStrong" style={layout.fill}>
          {email?.subject || t('vault.inbox.fromEmail')}
        </AppText>
        {read.isPending ? <ActivityIndicator color={colors.accentPurple} /> : null}
      </View>
      {read.isLoadingError ? <FailedRead error={read.error} onRetry={() => read.refetch()} /> : null}
      {email ? (
        <AppText variant="caption" numberOfLines={2}>
          {dotted(email.from, ...(email.attachments ?? []))}
        </AppText>
      ) : null}
      {email && !email.draft?.recognized ? (
        <AppText variant="caption" color={colors.warning}>
          {t(hasText(hint) ? hint : 'vault.inbox.manualHint.default')}
        </AppText>
      ) : null}
      {email?.duplicate_of ? (
        <AppText variant="caption" color={colors.danger}>
          {t('vault.inbox.duplicate')}
        </AppText>
      ) : null}
    </Card>
  );
}
