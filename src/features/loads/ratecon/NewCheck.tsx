/*
 * Offers two ways to get a paper checked, by file or by scan, and opens the report when it is
 * there. Both buttons hand a producer of a prepared file to one `send`, which uploads the result
 * and moves on to the new check's screen.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { showFailedWrite } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, layout, useOneAtATime } from '@/kit';
import type { PreparedFile } from '@/media/prepare';
import { fromFiles, fromScan } from './files';
import type { RateConChecksPage } from './records';
import { checkFile } from './runCheck';

/** What a check looks at, and the ways to have one made. */
export function NewCheck({ quota }: { quota: RateConChecksPage['quota'] }) {
  const { t } = useTexts();
  const client = useQueryClient();
  const router = useRouter();
  const [isBusy, setBusy] = useState(false);

  // Both buttons share this one function, so a scan can't start beside a running upload.
  const send = useOneAtATime(async (produce: () => Promise<PreparedFile | null>) => {
    setBusy(true);
    try {
      const file = await produce();
      // A producer gives null when nothing was chosen or the file is too large: then nothing is
      // uploaded and no failure is shown.
      const check = file && (await checkFile(client, file));
      if (check) router.push({ pathname: '/ratecon/[id]', params: { id: check.ulid } });
    } catch (failure) {
      showFailedWrite('ratecon.uploadFailed', failure);
    }
    // Reached after success, failure and a cancelled choice alike, as the catch doesn't rethrow;
    // without it the buttons would stay busy.
    setBusy(false);
  });

  return (
    <Card style={layout.stack}>
      <AppText variant="h3">{t('ratecon.introTitle')}</AppText>
      <AppText>{t('ratecon.intro')}</AppText>
      <Button label={t('ratecon.pickFile')} onPress={() => send(fromFiles)} loading={isBusy} testID="ratecon-pick" />
      <Button
        variant="secondary"
        label={t('ratecon.scan')}
        onPress={() => send(fromScan)}
        disabled={isBusy}
        testID="ratecon-scan"
      />
      <AppText variant="caption">{t('ratecon.asReceived')}</AppText>
      <AppText variant="caption">{t('ratecon.private')}</AppText>
      {quota ? <AppText variant="caption">{t('ratecon.quota', quota)}</AppText> : null}
    </Card>
  );
}
