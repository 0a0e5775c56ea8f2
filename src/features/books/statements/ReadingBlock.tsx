import { View } from 'react-native';
import { ApiError } from '@/core/api/errors';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, Sparkles, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { layout } from '../layout';
import { extractStatement, useAiQuota } from './api';
import type { StatementReading } from './records';
import { fromDraft, NO_READING } from './statementValues';
import type { StatementFormState } from './useStatementForm';

const BY_CODE: Record<string, TextKey> = {
  ai_quota_exceeded: 'vault.ai.quotaExceeded',
  ai_unavailable: 'vault.ai.unavailable',
};

/** Has the pages read, and tells how many readings are left. */
export function ReadingBlock({ form }: { form: StatementFormState }) {
  const { t } = useTexts();
  const quota = useAiQuota();
  const { pages, lines } = form.values;

  const apply = ({ draft, upload }: StatementReading) => {
    void quota.refetch();
    if (!draft?.recognized) return showDialog({ title: t('vault.ai.notRecognized') });
    // The pages may have changed while they were being read.
    form.set((now) => ({ ...fromDraft(draft), upload, ...(now.pages !== pages && NO_READING) }));
  };
  const explain = (failure: unknown) => {
    const code = failure instanceof ApiError ? failure.code : undefined;
    showDialog({ title: t(BY_CODE[code ?? ''] ?? 'vault.ai.failed') });
  };
  const [isReading, readWithAi] = useBusy(() => extractStatement(pages).then(apply, explain));

  if (quota.data?.available === false) return null;
  return (
    <View style={layout.tight}>
      <Button
        variant="secondary"
        label={t(lines ? 'vault.ai.readAgain' : 'vault.ai.read')}
        onPress={readWithAi}
        loading={isReading}
        disabled={form.isBusy || pages.length === 0}
      />
      <View style={layout.tightRow}>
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
