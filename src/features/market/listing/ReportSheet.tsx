/*
 * Asks the user to confirm a report on a listing, sends it and tells the outcome in a dialog.
 */
import { refusalIn, showFailedWrite } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { ConfirmSheet, useOneAtATime } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { useReportMarketListing } from '../queries';

export function ReportSheet({ ulid, visible, onClose }: { ulid: string; visible: boolean; onClose: () => void }) {
  const { t } = useTexts();
  const { mutateAsync } = useReportMarketListing();
  // Success and failure are both handled here, so the caller need not wait for the promise or
  // catch anything.
  const report = useOneAtATime(() =>
    mutateAsync({ ulid }).then(
      () => showDialog({ title: t('market.detail.reportSent') }),
      (failure) => showFailedWrite('market.detail.reportFailed', failure, refusalIn(failure)),
    ),
  );
  return (
    <ConfirmSheet
      visible={visible}
      title={t('market.detail.reportTitle')}
      message={t('market.detail.reportBody')}
      confirmLabel={t('market.detail.reportConfirm')}
      cancelLabel={t('common.cancel')}
      onCancel={onClose}
      onConfirm={() => {
        // The sheet closes before the request starts and does not come back on failure; to try
        // again, the user opens it anew.
        onClose();
        report();
      }}
    />
  );
}
