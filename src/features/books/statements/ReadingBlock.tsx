/*
 * Sends the form's pages to be read and puts the draft that comes back into the form. A failure or
 * an unrecognized statement leaves the form as it was and opens a dialog. The quota is fetched
 * again after each attempt, and its answer decides whether the block shows and what the hint says.
 */
import { useMutation } from '@tanstack/react-query';
import { View } from 'react-native';
import { ApiError } from '@/core/api/errors';
import { refusalIn } from '@/core/form/failures';
import { showUnstored } from '@/core/session/showPhoneFull';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, layout, Sparkles } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { extractStatement, useAiQuota } from './api';
import type { StatementReading } from './records';
import { fromDraft, NO_READING } from './statementValues';
import type { StatementFormState } from './useStatementForm';

/**
 * Codes with a message of their own. For others `explain` takes the server's refusal, if there is
 * one, and else the general text.
 */
const BY_CODE: Record<string, TextKey> = {
  ai_quota_exceeded: 'vault.ai.quotaExceeded',
  ai_unavailable: 'vault.ai.unavailable',
};

/** Has the pages read, and tells how many readings are left. */
export function ReadingBlock({ form }: { form: StatementFormState }) {
  const { t } = useTexts();
  const quota = useAiQuota();
  const { pages, lines } = form.values;
  // Given to the hook and not to the call, so the quota is refreshed even when the form has gone,
  // and after a failure too.
  const reading = useMutation({ mutationFn: extractStatement, onSettled: () => void quota.refetch() });

  // `NO_READING` is spread last so that it wins over the draft. `PagesField` makes a new array
  // with each change, so comparing references is enough to notice one.
  const apply = ({ draft, upload }: StatementReading) => {
    if (!draft?.recognized) return showDialog({ title: t('vault.ai.notRecognized') });
    // The pages may have changed while they were being read.
    form.set((now) => ({ ...fromDraft(draft), upload, ...(now.pages !== pages && NO_READING) }));
  };
  const explain = (failure: unknown) => {
    if (!(failure instanceof ApiError)) return showUnstored(failure, { title: t('vault.ai.failed') });
    const known = BY_CODE[failure.code ?? ''];
    showDialog({ title: known ? t(known) : (refusalIn(failure) ?? t('vault.ai.failed')) });
  };
  // These two don't run once the form has gone: after a save by hand, a late message would sound as if that had failed.
  const readWithAi = () => reading.mutateAsync(pages, { onSuccess: apply, onError: explain }).catch(() => {});

  // Only a clear no hides the block. While the quota is unknown, the button stays, with the short
  // hint.
  if (quota.data?.available === false) return null;
  return (
    <View style={layout.stackSm}>
      <Button
        variant="secondary"
        label={t(lines ? 'vault.ai.readAgain' : 'vault.ai.read')}
        onPress={readWithAi}
        loading={reading.isPending}
        disabled={form.isBusy || pages.length === 0}
      />
      <View style={layout.rowSm}>
        <Sparkles size={15} color={colors.accentPurple} />
        <AppText variant="caption" style={layout.fill}>
          {quota.data
            ? t('vault.ai.hint', { left: quota.data.remaining, limit: quota.data.limit })
            : t('vault.ai.hintShort')}
        </AppText>
      </View>
    </View>
  );
}
