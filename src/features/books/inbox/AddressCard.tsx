/*
 * Shows the forwarding address with ways to copy, share and replace it, and the steps for setting
 * it up. The card keeps no copy of the address, so a new one appears only when the parent passes
 * it in.
 */
import { View } from 'react-native';
import { useWrite } from '@/core/api/useWrite';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, CopyableAddress, IconButton, layout, RotateCw, useOneAtATime } from '@/kit';
import { shareText } from '@/platform/sharing/share';
import { inboxKeys, rotateInboxAddress } from './inbox';

/** The address that statements are forwarded to, and how to set that up. */
export function AddressCard({ address }: { address: string }) {
  const { t } = useTexts();
  const rotation = useWrite(rotateInboxAddress, inboxKeys.list);

  // The question and the request are wrapped together, so the guard also covers the time in which
  // the question is open.
  const rotate = useOneAtATime(async () => {
    const question = { title: t('vault.inbox.rotateTitle'), message: t('vault.inbox.rotateBody') };
    if (!(await askToConfirm({ ...question, action: t('vault.inbox.rotate') }))) return;
    // The error goes to `showFailure` instead of rejecting `rotate`.
    await rotation.mutateAsync(undefined).catch(showFailure);
  });

  // `as const` keeps each step a literal, so the text key built from it isn't just any string.
  return (
    <Card style={layout.stack}>
      <AppText variant="caption">{t('vault.inbox.yourAddress')}</AppText>
      <CopyableAddress lines={[address]} copyText={address} testID="inbox-address" />
      <View style={layout.rowSm}>
        <Button
          variant="secondary"
          label={t('vault.inbox.share')}
          onPress={() => shareText(address)}
          style={layout.fill}
        />
        <IconButton icon={RotateCw} label={t('vault.inbox.rotate')} onPress={rotate} />
      </View>
      {([1, 2, 3] as const).map((step) => (
        <AppText key={step} variant="caption">{`${step}. ${t(`vault.inbox.step${step}`)}`}</AppText>
      ))}
    </Card>
  );
}
