/*
 * Shows one linked bank account with a single button whose task depends on the account's status. A
 * connected account can be disconnected after a confirmation; one that needs a new sign-in shows a
 * warning and passes the press to onReconnect, which the parent supplies.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Button, Card, colors, IconTile, Landmark, layout, spacing, TriangleAlert } from '@/kit';
import { withMask } from '../bankTexts';
import { useDisconnect } from '../mutations';
import type { BankAccount } from '../records';

export function AccountCard({ account, onReconnect }: { account: BankAccount; onReconnect: () => void }) {
  const { t } = useTexts();
  const { mutateAsync, isPending } = useDisconnect();
  // This one flag picks the warning or the badge, the button's label and its action, so the three
  // always agree.
  const hasLapsed = account.status === 'reauth';

  // Declining ends here without a request. The parent's list decides whether the card stays;
  // nothing is removed by hand.
  async function disconnect() {
    const agrees = await askToConfirm({
      title: t('bank.disconnectTitle', { name: account.institution }),
      message: t('bank.disconnectBody'),
      action: t('bank.disconnect'),
    });
    // The catch shows the failure and also settles the promise, since the button's onPress has no
    // handler for a rejection. While the request runs, isPending keeps the button in its loading
    // state.
    if (agrees) await mutateAsync(account.ulid).catch(showFailure);
  }

  return (
    <Card style={styles.card}>
      <IconTile icon={Landmark} />
      <View style={styles.texts}>
        <AppText variant="cardTitle">{account.institution}</AppText>
        <AppText variant="caption">{withMask(account.name, account.mask)}</AppText>
        {hasLapsed ? (
          <View style={layout.rowXs}>
            <TriangleAlert size={14} color={colors.warning} />
            <AppText variant="caption" color={colors.warning} style={layout.fill}>
              {t('bank.reauthNeeded')}
            </AppText>
          </View>
        ) : (
          <Badge tone="success">{t('bank.connected')}</Badge>
        )}
      </View>
      <Button
        variant="secondary"
        label={t(hasLapsed ? 'bank.reconnect' : 'bank.disconnect')}
        onPress={hasLapsed ? onReconnect : disconnect}
        loading={isPending}
        style={styles.button}
      />
    </Card>
  );
}

/**
 * The row wraps, and the automatic left margin pushes the button to the right edge whether it
 * stands beside the texts or below them.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  // A button that leaves less goes under the texts.
  texts: { flex: 1, minWidth: 110, gap: spacing.xs },
  button: { alignSelf: 'center', marginLeft: 'auto' },
});
