/*
 * Shows the check of one load document, or the offer to make one. The cached read picks the view:
 * not read yet, read but never checked, or a report. Both buttons start the same run, which writes
 * its report into that cache entry, and so the view changes by itself.
 */
import { useQueryClient } from '@tanstack/react-query';
import { showFailedWrite } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, layout, useBusy } from '@/kit';
import { CheckState } from './CheckState';
import { useLoadCheck } from './queries';
import { RateConReport } from './RateConReport';
import { checkLoadDocument } from './runCheck';

type LoadCheckProps = { load: string; document: string };

/** The check of the rate confirmation that a load came with. */
export function LoadCheck({ load, document }: LoadCheckProps) {
  const { t } = useTexts();
  const client = useQueryClient();
  const read = useLoadCheck(load, document);
  const checked = read.data;
  // The catch turns a failed run into a message, and the cached report stays as it was.
  const [isBusy, run] = useBusy(() =>
    checkLoadDocument(client, load, document).catch((failure) => showFailedWrite('ratecon.uploadFailed', failure)),
  );

  // Undefined means that nothing has been read, null that the server holds no check; this test
  // must come before the falsy one.
  if (checked === undefined) return <CheckState read={read} />;
  if (!checked) {
    return (
      <Card style={layout.stack}>
        <AppText variant="h3">{t('ratecon.introTitle')}</AppText>
        <AppText>{t('ratecon.loadIntro')}</AppText>
        <Button label={t('ratecon.check')} onPress={run} loading={isBusy} />
      </Card>
    );
  }
  return (
    <>
      <RateConReport report={checked.check} aiStatus={checked.ai_status} rateCents={checked.rate_cents} />
      <Button variant="secondary" label={t('ratecon.checkAgain')} onPress={run} loading={isBusy} />
    </>
  );
}
