/*
 * Shows the bank page in one of three states: the accounts couldn't be read or aren't here yet,
 * there are none, or there are some. Linking a first account and reconnecting a lapsed one run
 * through the same connect function. The number of transactions to file comes from a separate
 * read, so the accounts appear without waiting for it.
 */
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  Landmark,
  Lock,
  type LucideIcon,
  layout,
  NavyCard,
  RotateCw,
  ShieldCheck,
  useBusy,
} from '@/kit';
import { onNavy } from '../../shared/onNavy';
import { SmallPrint } from '../../shared/SmallPrint';
import { useBankAccounts, useInbox } from '../queries';
import { useConnectPress } from '../useConnectBank';
import { AccountCard } from './AccountCard';

/** The linked accounts, or the invitation to link one. */
export function BankAccounts() {
  const { t } = useTexts();
  const router = useRouter();
  const read = useBankAccounts();
  // Stays undefined while the inbox is loading or has failed, which is different from 0.
  const count = useInbox().data?.data.length;
  // Both the invitation's button and the cards start this one action. Only the invitation shows
  // its loading state.
  const [isConnecting, connect] = useBusy(useConnectPress('common.networkError'));

  // Must come before the check for an empty list: otherwise a failed read would invite somebody to
  // connect a bank that is linked already.
  if (!read.data) return <Unread read={read} />;
  const accounts = read.data.data;
  if (accounts.length === 0) {
    return (
      <>
        <NavyCard>
          <View style={layout.stack}>
            <Landmark size={32} color={colors.onDark} />
            <AppText variant="h2" color={colors.onDark}>
              {t('bank.connectTitle')}
            </AppText>
            <AppText color={colors.onDarkMuted}>{t('bank.connectIntro')}</AppText>
            <TrustPoint icon={Lock} text={t('bank.trustPassword')} />
            <TrustPoint icon={ShieldCheck} text={t('bank.trustReadOnly')} />
          </View>
        </NavyCard>
        <Button label={t('bank.connect')} onPress={connect} loading={isConnecting} />
      </>
    );
  }
  // Each card stands in its own FallsAlone, keyed by the account's ulid, so the cards are wrapped
  // one by one and not as a whole list.
  return (
    <>
      <Card>
        {/* A count that isn't known must not read as nothing to file. */}
        <Button
          label={count === undefined ? t('bank.inboxTitle') : t('bank.reviewInbox', { count })}
          onPress={() => router.push('/bank/inbox')}
        />
      </Card>
      {accounts.map((account) => (
        <FallsAlone key={account.ulid}>
          <AccountCard account={account} onReconnect={connect} />
        </FallsAlone>
      ))}
      <SmallPrint icon={RotateCw} text={t('bank.syncNote')} />
    </>
  );
}

/**
 * One line of reassurance for the navy card. The prop is renamed to Icon because JSX treats a
 * lowercase name as a built-in element.
 */
const TrustPoint = ({ icon: Icon, text }: { icon: LucideIcon; text: string }) => (
  <View style={layout.rowSm}>
    <Icon size={16} color={onNavy.green} />
    <AppText color={colors.onDark} style={layout.fill}>
      {text}
    </AppText>
  </View>
);
