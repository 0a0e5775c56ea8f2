/*
 * Shows a personal check with its report and lets the driver delete it. Deletion asks first, then
 * calls the server, marks the cached checks as stale and lastly tells the parent through
 * `onDeleted`.
 */
import { useQueryClient } from '@tanstack/react-query';
import { ApiError } from '@/core/api/errors';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button } from '@/kit';
import { deletePersonalCheck } from './api';
import { rateconKeys } from './keys';
import { RateConReport } from './RateConReport';
import type { PersonalCheck } from './records';

type Props = { check: PersonalCheck; onDeleted: () => void };

export function PersonalCheckReport({ check, onDeleted }: Props) {
  const { t } = useTexts();
  const client = useQueryClient();

  const remove = async () => {
    // Declining leaves before the `try`, so the cache isn't touched.
    if (!(await askToConfirm({ title: t('ratecon.deleteTitle'), action: t('ratecon.delete') }))) return;
    try {
      await deletePersonalCheck(check.ulid);
    } catch (failure) {
      // An earlier attempt may have got through without its answer.
      const isGone = failure instanceof ApiError && failure.kind === 'not_found';
      // Any other failure is shown and ends here, so `onDeleted` isn't called and the report
      // stays; the `finally` still runs before the return.
      if (!isGone) return showFailure(failure);
    } finally {
      // The list's key is the prefix of a single check's key, so this marks both as stale. Nobody
      // waits for the refetch.
      void client.invalidateQueries({ queryKey: rateconKeys.list });
    }
    onDeleted();
  };

  return (
    <>
      <AppText variant="caption" numberOfLines={1}>
        {check.name}
      </AppText>
      <RateConReport report={check.check} aiStatus={check.ai_status} rateCents={check.rate_cents} />
      <Button variant="secondary" label={t('ratecon.delete')} onPress={remove} testID="ratecon-delete" />
    </>
  );
}
