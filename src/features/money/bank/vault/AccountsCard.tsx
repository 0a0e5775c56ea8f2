/*
 * Shows the linked accounts on a navy card below the given tabs. It draws a skeleton while
 * loading, an invitation to connect for an empty list, or the account rows with a link for adding
 * another. After a failed first load there is neither a list nor a skeleton, so the error has to
 * be shown by the parent, as BankVault does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import {
  AppText,
  Button,
  colors,
  Landmark,
  layout,
  NavyCard,
  Plus,
  Skeleton,
  spacing,
  Touchable,
  useOneAtATime,
} from '@/kit';
import { onNavy } from '../../shared/onNavy';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { withMask } from '../bankTexts';
import type { BankAccount } from '../records';
import { useConnectPress } from '../useConnectBank';

/**
 * An undefined list means that the accounts aren't known, an empty one that none is linked. Keep
 * the two apart: passing [] for an unknown list would invite someone with linked accounts to
 * connect their first.
 */
type AccountsCardProps = { tabs: ReactNode; accounts: BankAccount[] | undefined; isLoading: boolean };

/** The linked accounts with their balances, and the way to link one. */
export function AccountsCard({ tabs, accounts, isLoading }: AccountsCardProps) {
  const { t, dollars } = useMoneyTexts();
  // Each account row leads to the same /bank screen; the ulid serves only as the row's key.
  const router = useRouter();
  // Shared by the connect button and the add link, which never show together, since one needs an
  // empty list and the other a filled one. The text key is the message for a failure that isn't an
  // ApiError, such as a bank sign-in that didn't open.
  const connect = useOneAtATime(useConnectPress('bank.vault.needsBuild'));
  return (
    <NavyCard header={tabs}>
      <AppText variant="micro" color={colors.onDarkMuted}>
        {t('bank.vault.accountsTitle')}
      </AppText>
      {isLoading ? <Skeleton height={44} style={styles.skeleton} /> : null}
      {accounts?.length === 0 ? (
        <View style={[layout.stack, styles.below]}>
          <AppText variant="h2" color={colors.onDark}>
            {t('bank.connectTitle')}
          </AppText>
          <AppText color={colors.onDarkMuted}>{t('bank.vault.intro')}</AppText>
          <AppText variant="caption" color={colors.onDarkFaint}>
            {t('bank.trustReadOnly')}
          </AppText>
          <Button label={t('bank.connect')} onPress={connect} />
        </View>
      ) : null}
      {accounts?.map(({ ulid, institution, mask, status, balance_cents }) => (
        <Touchable key={ulid} onPress={() => router.push('/bank')} style={[layout.rowSm, styles.row]}>
          <Landmark size={18} color={colors.onDarkMuted} />
          <View style={layout.fill}>
            <AppText variant="label" color={colors.onDark} numberOfLines={1} ellipsizeMode="middle">
              {withMask(institution, mask)}
            </AppText>
            {status === 'reauth' ? (
              <AppText variant="caption" color={onNavy.amber}>
                {t('bank.reauthNeeded')}
              </AppText>
            ) : null}
          </View>
          <AppText variant="bodyStrong" color={colors.onDark}>
            {dollars(balance_cents)}
          </AppText>
        </Touchable>
      ))}
      {accounts?.length ? (
        <Touchable onPress={() => connect()} style={[layout.rowSm, styles.row]}>
          <Plus size={18} color={onNavy.blue} />
          <AppText variant="bodyStrong" color={onNavy.blue}>
            {t('bank.vault.addAccount')}
          </AppText>
        </Touchable>
      ) : null}
    </NavyCard>
  );
}

/**
 * An account row is at least 44 high, the same as the skeleton that stands in for it during
 * loading.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44 },
  below: { marginTop: spacing.sm },
  skeleton: { marginTop: spacing.sm, opacity: 0.3 },
});
