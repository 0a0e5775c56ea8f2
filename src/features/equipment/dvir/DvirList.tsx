/*
 * Lists the driver's inspections and opens one when it is pressed. What stands around the rows
 * depends on how far the read can be believed: a known empty list gets the empty card, an unknown
 * one a spinner or a failure with retry. Reports that still wait in the outbox are among the rows
 * and lead to the queue instead of a report page.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { List } from '@/core/screen/List';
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
  const dvirs = data?.data ?? [];
  // An empty list that was kept on the phone says nothing once a newer read has failed.
  const isUnknown = !hasAnswer || (dvirs.length === 0 && error !== null);
  // The server has no page yet for a report that waits; the outbox tells how it stands.
  const open = (ulid: string) =>
    router.push(isPlaceholder(ulid) ? '/queue' : { pathname: '/dvir/[ulid]', params: { ulid } });
  // Used only when isUnknown is false, so it can't appear together with the card below.
  const empty = (
    <Card>
      <EmptyState
        icon={<ClipboardCheck size={24} color={colors.muted} />}
        title={t('dvir.empty')}
        message={t('dvir.emptyHint')}
      />
    </Card>
  );
  // Goes into the footer because rows can be there before the server has answered, such as a
  // waiting report; only then is the gap above it needed.
  const unknown = (
    <Card style={dvirs.length > 0 && styles.belowRows}>
      {error ? (
        <FailedRead title={t('dvir.error')} error={error} onRetry={refetch} />
      ) : (
        <ActivityIndicator color={colors.accentPurple} style={{ margin: spacing.xl }} />
      )}
    </Card>
  );
  return (
    <List
      topInset={0}
      data={dvirs}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => (
        <Touchable key={item.ulid} onPress={() => open(item.ulid)}>
          <DvirCard dvir={item} testID={`dvir-${item.ulid}`} />
        </Touchable>
      )}
      ListEmptyComponent={isUnknown ? null : empty}
      ListFooterComponent={isUnknown ? unknown : null}
    />
  );
}

const styles = StyleSheet.create({ belowRows: { marginTop: spacing.md } });
