import { useQueryClient } from '@tanstack/react-query';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, layout, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { CheckState } from './CheckState';
import { useLoadCheck } from './queries';
import { RateConReport } from './RateConReport';
import { checkLoadDocument } from './runCheck';

type LoadCheckProps = { load: string; document: string };

/** The check of the rate confirmation that a load came with. */
export function LoadCheck({ load, document }: LoadCheckProps) {
  const { t } = useTexts();
  const client = useQueryClient();
  const { data: checked, isFetching, refetch } = useLoadCheck(load, document);
  const [isBusy, run] = useBusy(() =>
    checkLoadDocument(client, load, document).catch(() => showDialog({ title: t('ratecon.uploadFailed') })),
  );

  if (checked === undefined) return <CheckState isFetching={isFetching} onRetry={refetch} />;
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
