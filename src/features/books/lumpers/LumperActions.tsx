/*
 * Offers what can be done with one lumper: mark it as paid back or not, share its PDF, or share it
 * as text. The marking button stands only for own lumpers. The PDF is fetched by a path that
 * depends on the source, while the text is built from the entry already at hand.
 */
import { showFailure } from '@/core/form/failures';
import { sharePdfFrom } from '@/core/links/sharePdf';
import { useTexts } from '@/i18n/i18n';
import { Button, useBusy } from '@/kit';
import { shareText } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { receiptText } from './details';
import { type LumperEntry, lumperPdfPath } from './entries';
import { useLumperSource, useMarkReimbursed } from './queries';

export function LumperActions({ lumper }: { lumper: LumperEntry }) {
  const { t } = useTexts();
  const source = useLumperSource();
  const mark = useMarkReimbursed();
  const { ulid } = lumper;
  // The button sends the opposite of this state, so a second press undoes the first.
  const isReimbursed = lumper.status === 'reimbursed';

  // A failure ends in a dialog here, so the promise that `useBusy` waits for does not reject
  // because of it.
  const [isSharing, sharePdf] = useBusy(() =>
    sharePdfFrom(lumperPdfPath(source, ulid), `lumper-receipt-${ulid}.pdf`).catch(() =>
      showDialog({ title: t('lumper.shareFailed') }),
    ),
  );

  return (
    <>
      {source === 'personal' ? (
        <Button
          variant={isReimbursed ? 'secondary' : 'accent'}
          label={t(isReimbursed ? 'lumper.markNotReimbursed' : 'lumper.markReimbursed')}
          onPress={() => mark.mutateAsync({ ulid, reimbursed: !isReimbursed }).catch(showFailure)}
          loading={mark.isPending}
        />
      ) : null}
      <Button label={t('lumper.sharePdf')} onPress={sharePdf} loading={isSharing} />
      <Button variant="secondary" label={t('lumper.shareText')} onPress={() => shareText(receiptText(lumper))} />
    </>
  );
}
