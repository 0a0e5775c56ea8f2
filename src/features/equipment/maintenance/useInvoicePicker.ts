import { useTexts } from '@/i18n/i18n';
import { useBusy } from '@/kit';
import { pickDocument } from '@/media/pick';
import type { PickedFile } from '@/media/picked';
import { MAX_UPLOAD_BYTES } from '@/media/prepare';
import { showDialog } from '@/platform/ui/dialogs';

/** Whether an invoice is on its way, for which a cloud drive may take its time, and the way to choose one. */
export function useInvoicePicker(onPicked: (file: PickedFile) => void) {
  const { t } = useTexts();
  return useBusy(async () => {
    const file = await pickDocument().catch(() => showDialog({ title: t('common.error') }));
    if (!file) return;
    if ((file.size ?? 0) <= MAX_UPLOAD_BYTES) onPicked(file);
    else showDialog({ title: t('wallet.fileTooBigTitle'), message: t('wallet.fileTooBigBody') });
  });
}
