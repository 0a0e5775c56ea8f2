/*
 * Shows one lumper by its ulid: amount and status, the detail rows, the receipt photo if there is
 * one, and the actions. The entry comes from `useLumper`, and `Unread` with a skeleton stands in
 * until there is data. The photo is loaded separately by `ReceiptPhoto`, so its failure leaves the
 * rest of the receipt in place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, Card, colors, layout, Skeleton, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { detailsOf } from './details';
import { lumperReceiptSource } from './entries';
import { LumperActions } from './LumperActions';
import { LumperBadge } from './LumperBadge';
import { useLumper, useLumperSource } from './queries';

/** One payment as a receipt that can be handed on. */
export function LumperReceipt({ ulid }: { ulid: string }) {
  const { t, language } = useTexts();
  const read = useLumper(ulid);
  const lumper = read.data;
  // Only the data decides: if a later read fails while an entry is still held, the receipt stays
  // on screen.
  if (!lumper) {
    return (
      <Unread read={read}>
        <Card style={layout.stack}>
          <Skeleton width="50%" height={32} />
          <Skeleton height={96} />
        </Card>
      </Unread>
    );
  }
  // The reason for declining needs both the status and a text. Own lumpers have neither, as
  // `entryOf` sets their reason to null.
  return (
    <>
      <Card style={layout.stack}>
        <View style={layout.row}>
          <AppText variant="h1" style={layout.fill}>
            {amountOrDash(lumper.amount_cents, language)}
          </AppText>
          <View>
            <LumperBadge status={lumper.status} />
          </View>
        </View>
        {lumper.status === 'rejected' && lumper.reject_reason ? (
          <AppText variant="caption" color={colors.danger}>
            {t('lumper.declinedWhy', { reason: lumper.reject_reason })}
          </AppText>
        ) : null}
        {detailsOf(lumper, t, language).map(({ label, value }) => (
          <View key={label} style={[layout.pair, layout.ruleAbove, styles.detail]}>
            <AppText color={colors.muted}>{label}</AppText>
            <AppText variant="bodyStrong" align="right" selectable style={layout.fill}>
              {value}
            </AppText>
          </View>
        ))}
      </Card>
      {lumper.has_receipt ? <ReceiptPhoto ulid={lumper.ulid} /> : null}
      <LumperActions lumper={lumper} />
    </>
  );
}

/**
 * Must be rendered only for an entry with a receipt, as it asks for the photo at once.
 */
function ReceiptPhoto({ ulid }: { ulid: string }) {
  const { t } = useTexts();
  const source = useLumperSource();
  // The picture reports its own failure, outside any query, so the flag is kept here. Setting it
  // swaps the picture for the failure notice; clearing it on retry mounts a new picture, which
  // starts the load again. The card is padded only around the notice, so the photo reaches its
  // edges.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <Card padded={hasFailed}>
      {hasFailed ? (
        <FailedRead title={t('expenses.receipt')} error={null} onRetry={() => setHasFailed(false)} />
      ) : (
        <Picture
          {...lumperReceiptSource(source, ulid)}
          fit="contain"
          style={styles.photo}
          accessibilityLabel={t('expenses.receipt')}
          onError={() => setHasFailed(true)}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  detail: { paddingTop: spacing.md },
  photo: { height: 420 },
});
