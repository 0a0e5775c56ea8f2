/*
 * Shows the saved job alerts, with a bin on each card to delete it. AlertsList reads them and
 * draws the count, the cards or NoRows; an AlertCard runs its own delete, so one card that is
 * waiting does not switch off the others. A card does not take itself out: it goes when the list
 * that useJobAlerts reads comes without it.
 */
import { StyleSheet, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { List } from '@/core/screen/List';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BellPlus,
  Card,
  colors,
  dotted,
  IconButton,
  spacing,
  type TapBin,
  Trash2,
  useBins,
  useOneAtATime,
} from '@/kit';
import { driverTypeLabel } from '../labels';
import { useDeleteJobAlert, useJobAlerts } from '../queries';
import type { JobAlert } from '../records';
import { NoRows } from './NoRows';

export function AlertsList() {
  const { t } = useTexts();
  const read = useJobAlerts();
  // Before an answer and after a failed first read this is an empty list, so the count is hidden
  // and NoRows tells which case it is.
  const alerts = read.data?.data ?? [];
  const tapBin = useBins(alerts.length);
  const count = (
    <AppText variant="caption" style={styles.count}>
      {t('jobs.alertsCount', { count: alerts.length })}
    </AppText>
  );
  return (
    <List
      data={alerts}
      keyExtractor={({ ulid }) => ulid}
      // The list reuses its rows; without a key one would take over another's running request.
      renderItem={({ item }) => <AlertCard key={item.ulid} alert={item} tapBin={tapBin} />}
      ListHeaderComponent={alerts.length > 0 ? count : null}
      ListEmptyComponent={
        <NoRows
          read={read}
          failed={t('common.error')}
          icon={BellPlus}
          title={t('jobs.noAlerts')}
          hint={t('jobs.noAlertsHint')}
        />
      }
    />
  );
}

function AlertCard({ alert: { ulid, states, driver_type, digest }, tapBin }: { alert: JobAlert; tapBin: TapBin }) {
  const { t } = useTexts();
  const { mutateAsync, isPending, isSuccess } = useDeleteJobAlert();
  // The failure is shown here and goes no further. The bin then works again, as neither isPending
  // nor isSuccess holds; after a success it stays off, so a row that is still on the screen cannot
  // be deleted twice.
  const unsubscribe = useOneAtATime(() => mutateAsync(ulid).catch(showFailure));
  // States ['TX', 'OK'] read as 'TX, OK'; an empty list joins to '' and falls back to the text for
  // all states. A digest other than 'instant' reads as daily.
  return (
    <Card elevation="list" style={styles.card} testID={`alert-${ulid}`}>
      <View style={styles.texts}>
        <AppText variant="cardTitle">
          {dotted(states.join(', ') || t('jobs.allStates'), driver_type && driverTypeLabel(driver_type, t))}
        </AppText>
        <AppText variant="caption">{t(digest === 'instant' ? 'jobs.digestInstant' : 'jobs.digestDaily')}</AppText>
      </View>
      <IconButton
        icon={Trash2}
        color={colors.danger}
        label={t('jobs.unsubscribe')}
        disabled={isPending || isSuccess}
        onPress={() => tapBin(unsubscribe)}
        testID={`alert-delete-${ulid}`}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  count: { marginBottom: spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.md, paddingRight: spacing.xs },
  texts: { flex: 1, gap: spacing.xs },
});
