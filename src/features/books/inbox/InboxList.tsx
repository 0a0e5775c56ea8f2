/*
 * Shows the statement inbox from a single read: the address on top, then a row for each e-mail or
 * an empty state. Until there is data, `Unread` stands in for all of it. The status of an e-mail
 * decides whether its row opens the e-mail's own page, the form for a new statement, or nothing.
 */
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  amountOrDash,
  Badge,
  Button,
  Card,
  colors,
  dotted,
  EmptyState,
  formatDate,
  layout,
  Mail,
  Touchable,
} from '@/kit';
import { nameOf } from '../texts';
import { AddressCard } from './AddressCard';
import { type InboxEmail, inboxOpensStatement, inboxStatusTone, statementFormOf, useStatementInbox } from './inbox';

export function InboxList() {
  const { t } = useTexts();
  const read = useStatementInbox();
  // Asks for data and not for an error, so a list that was read before stays when a refetch fails.
  if (!read.data) return <Unread read={read} title="vault.error" />;
  const { address, data: emails } = read.data;
  // The retry button follows `isFetching`, because `isPending` is already false once there is
  // data.
  return (
    <>
      <AddressCard address={address ?? ''} />
      {emails.map((email) => (
        <FallsAlone key={email.id}>
          <EmailRow email={email} />
        </FallsAlone>
      ))}
      {emails.length === 0 ? (
        <EmptyState
          icon={<Mail size={24} color={colors.muted} />}
          title={t('vault.inbox.empty')}
          message={t('vault.inbox.emptyHint')}
          action={
            <Button
              variant="secondary"
              label={t('common.retry')}
              onPress={() => read.refetch()}
              loading={read.isFetching}
            />
          }
        />
      ) : null}
    </>
  );
}

function EmailRow({ email }: { email: InboxEmail }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { id, status, forwarding_code: code, period_end, net_cents, received_at } = email;
  // Such a row shows its code in place of the facts; without a code it falls back to them.
  const isCode = status === 'forwarding_confirmation';
  // Only what is known is joined. `net_cents` is compared with null, because a plain truth test
  // would drop a net of 0.
  const facts = dotted(
    period_end && formatDate(period_end, language),
    net_cents != null && amountOrDash(net_cents, language),
    received_at && formatDate(received_at, language),
  );
  // A status such as `processing` or `confirmed` disables the row, so the statement form is
  // reached only for statuses that `inboxOpensStatement` accepts.
  return (
    <Touchable
      disabled={!isCode && !inboxOpensStatement(status)}
      onPress={() =>
        router.push(isCode ? { pathname: '/personal/inbox/[id]', params: { id } } : statementFormOf(email))
      }
      testID="inbox-email"
    >
      <Card elevation="list" style={layout.stackSm}>
        <View style={layout.row}>
          <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
            {email.carrier_name ?? (email.subject || email.from)}
          </AppText>
          <Badge tone={inboxStatusTone(status)}>{nameOf('vault.inbox.status', status, t)}</Badge>
        </View>
        <AppText variant="caption" numberOfLines={1}>
          {isCode && code ? t('vault.inbox.code', { code }) : facts}
        </AppText>
        {email.is_duplicate ? (
          <AppText variant="caption" color={colors.danger}>
            {t('vault.inbox.duplicate')}
          </AppText>
        ) : null}
      </Card>
    </Touchable>
  );
}
