import { ActivityIndicator } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Card, ClipboardCheck, colors, EmptyState, spacing, Touchable } from '@/kit';
import { isPlaceholder } from '@/outbox/waiting';
import { DvirCard } from './DvirCard';
import { useDvirs } from './queries';

export function DvirList() {
  const { t } = useTexts();
  const router = useRouter();
  const { data, hasAnswer, error, refetch } = useDvirs();
  // An empty list that was kept on the phone says nothing once a newer read has failed.
  const isEmpty = data?.data.length === 0;
  const isUnknown = !hasAnswer || (isEmpty && error !== null);
  // The server has no page yet for a report that waits; the outbox tells how it stands.
  const open = (ulid: string) =>
    router.push(isPlaceholder(ulid) ? '/queue' : { pathname: '/dvir/[ulid]', params: { ulid } });
  return (
    <>
      {data?.data.map((dvir) => (
        <FallsAlone key={dvir.ulid}>
          <Touchable onPress={() => open(dvir.ulid)}>
            <DvirCard dvir={dvir} testID={`dvir-${dvir.ulid}`} />
          </Touchable>
        </FallsAlone>
      ))}
      {isEmpty && !isUnknown ? (
        <Card>
          <EmptyState
            icon={<ClipboardCheck size={24} color={colors.muted} />}
            title={t('dvir.empty')}
            message={t('dvir.emptyHint')}
          />
        </Card>
      ) : null}
      {isUnknown ? (
        <Card>
          {error ? (
            <FailedRead title={t('dvir.error')} error={error} onRetry={refetch} />
          ) : (
            <ActivityIndicator color={colors.accentPurple} style={{ margin: spacing.xl }} />
          )}
        </Card>
      ) : null}
    </>
  );
}
