import { t } from '@/i18n/i18n';
import { askDialog } from '@/platform/ui/dialogs';

type Question = {
  title: string;
  message?: string;
  /** What the button says that does it. */
  action: string;
  /** What the other one says, when not "Cancel". */
  refusal?: string;
  signal?: AbortSignal;
};

/** Whether the user agrees to something that can't be taken back. */
export async function askToConfirm({ action, refusal = t('common.cancel'), ...question }: Question): Promise<boolean> {
  const buttons = [
    { text: refusal, style: 'cancel' as const },
    { text: action, style: 'destructive' as const },
  ];
  return (await askDialog({ ...question, buttons })) !== null;
}
