/*
 * Draws the actions for one saved calculation: convert it, share it as a PDF, duplicate it or
 * delete it. Converting and duplicating both finish in `open`, which shows the record that was
 * made, while a delete finishes by closing the screen. The local flag `isConverting` swaps the
 * convert button for the form, so the two are not on screen together. Failures end in a message
 * and leave the user where they were.
 */
import { useState } from 'react';
import { askToConfirm } from '@/core/form/askToConfirm';
import { failureText, showFailure } from '@/core/form/failures';
import { sharePdfFrom } from '@/core/links/sharePdf';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, FieldRow, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { calculationPdfUrl } from './api';
import { ConvertForm } from './ConvertForm';
import { useDeleteCalculation, useDuplicateCalculation } from './queries';
import type { Calculation } from './records';

/** A new record takes this screen's place, so that going back leads to where the user came from. */
export function CalculationActions({ ulid, calculation }: { ulid: string; calculation: Calculation }) {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const [isConverting, setIsConverting] = useState(false);
  const duplicate = useDuplicateCalculation();
  const remove = useDeleteCalculation();

  // Takes the ulid of the record that was made, not the `ulid` prop, which still names the source.
  const open = (made: Calculation) => router.replace({ pathname: '/calculations/[ulid]', params: { ulid: made.ulid } });
  // The catch sits inside the work given to `useBusy`, so a failed share ends as a dialog and not
  // as a rejected promise.
  const [isSharing, onShare] = useBusy(() =>
    sharePdfFrom(calculationPdfUrl(ulid), `calculation-${ulid}.pdf`).catch((failure) =>
      showDialog({ title: t('common.error'), message: failureText(failure, t, 'common.errorHint') }),
    ),
  );
  // `close` and `showFailure` are the two arguments of one `then`, so exactly one of them follows
  // the request: a refused delete keeps the screen open. Declining the question sends nothing.
  const onDelete = async () => {
    const question = { title: t('calculations.deleteTitle'), message: t('calculations.deleteBody') };
    if (await askToConfirm({ ...question, action: t('calculations.delete') })) {
      await remove.mutateAsync(ulid).then(close, showFailure);
    }
  };

  return (
    <>
      {isConverting ? (
        <ConvertForm ulid={ulid} forecast={calculation} onConverted={open} onCancel={() => setIsConverting(false)} />
      ) : null}
      {calculation.kind === 'forecast' && !isConverting ? (
        <Button label={t('calculations.convert')} onPress={() => setIsConverting(true)} />
      ) : null}
      <Button variant="ink" label={t('calculations.sharePdf')} onPress={onShare} loading={isSharing} />
      <FieldRow>
        <Button
          variant="secondary"
          label={t('calculations.duplicate')}
          onPress={() => duplicate.mutateAsync(ulid).then(open, showFailure)}
          loading={duplicate.isPending}
        />
        <Button variant="secondary" label={t('calculations.delete')} onPress={onDelete} loading={remove.isPending} />
      </FieldRow>
    </>
  );
}
