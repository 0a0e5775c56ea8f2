/*
 * Chooses between two cards by the status alone. A forwarding confirmation offers its code and its
 * link; for the rest there is the status in words and a way back to the inbox.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, CopyableAddress, layout } from '@/kit';
import { openWebPage } from '../openWebPage';
import { nameOf } from '../texts';
import type { InboxEmail } from './inbox';

/** An e-mail with no statement to save: the code that confirms the forwarding, or what became of it. */
export function EmailDetails({ email }: { email: InboxEmail }) {
  const { t } = useTexts();
  const router = useRouter();
  // Code and link may each be missing, and each is drawn only when present, so the hint can stand
  // without either.
  const { status, forwarding_code: code, forwarding_link: link } = email;
  if (status === 'forwarding_confirmation') {
    return (
      <Card style={layout.stack}>
        <AppText variant="h3">{t('vault.inbox.forwardingTitle')}</AppText>
        {code ? <CopyableAddress lines={[code]} copyText={code} /> : null}
        <AppText variant="caption">{t('vault.inbox.forwardingHint')}</AppText>
        {link ? <Button label={t('vault.inbox.forwardingConfirm')} onPress={() => openWebPage(link)} /> : null}
      </Card>
    );
  }
  // `replace` puts the inbox in this page's place, so going back doesn't lead to the e-mail again.
  return (
    <Card style={layout.stack}>
      <AppText variant="h3">{email.subject || email.from}</AppText>
      <AppText variant="caption">{nameOf('vault.inbox.status', status, t)}</AppText>
      <Button variant="secondary" label={t('vault.inbox.title')} onPress={() => router.replace('/personal/inbox')} />
    </Card>
  );
}
