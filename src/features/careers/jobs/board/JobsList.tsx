/*
 * Searches postings by state and driver type, and saves the same search as an alert. Both filters
 * live here as state and go to useJobs on each render, so a change of either asks for another list
 * without a search button. saveSearch builds its body from the same two values, so the alert
 * matches what the driver is looking at.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { showFailedWrite } from '@/core/form/failures';
import { List } from '@/core/screen/List';
import { useMarketLinks } from '@/features/market/useMarketLinks';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BellPlus,
  Briefcase,
  Card,
  ChoiceChips,
  colors,
  spacing,
  TextField,
  Touchable,
  TouchMargin,
  useOneAtATime,
} from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { complaintAbout, driverTypeLabel, usualRefusal } from '../labels';
import { useCreateJobAlert, useJobs } from '../queries';
import { JOB_DRIVER_TYPES, type JobDriverType } from '../records';
import { JobCard } from './JobCard';
import { NoRows } from './NoRows';

/** The postings of a state and a driver type, and the way to be told of new ones. */
export function JobsList() {
  const { t } = useTexts();
  const { openJob } = useMarketLinks();
  const [typed, setTyped] = useState('');
  const [stateError, setStateError] = useState<string>();
  const [driverType, setDriverType] = useState<JobDriverType | null>(null);
  // Blank input becomes null, so no state is asked for. Other text goes to the list as typed: 'tx'
  // stays 'tx' there and is raised to 'TX' just for the alert.
  const state = typed.trim() || null;
  const jobs = useJobs({ state, driverType });
  const { mutateAsync: createAlert } = useCreateJobAlert();

  // Spreading null adds no key, so a filter that is not set stays out of the body: 'tx' with no
  // type sends { states: ['TX'], digest: 'instant' }, and no filter at all sends { digest:
  // 'instant' }.
  const saveSearch = useOneAtATime(() =>
    createAlert({
      ...(state && { states: [state.toUpperCase()] }),
      ...(driverType && { driver_type: driverType }),
      digest: 'instant',
    }).then(
      () => showDialog({ title: t('jobs.alertSavedTitle'), message: t('jobs.alertSavedBody') }),
      (failure) => {
        const aboutState = complaintAbout(failure, 'states');
        // A complaint about the state stands under its field and ends here, so the same failure is
        // not told again in a dialog.
        if (aboutState) return setStateError(aboutState);
        showFailedWrite('jobs.alertFailedTitle', failure, usualRefusal(failure, 'jobs.alertLimit', t));
      },
    ),
  );

  // This is an element and not a component made in here: such a component would be new on each
  // render, and React would remount the field and lose its focus while the driver types.
  const filter = (
    <Card style={styles.filter}>
      <TextField
        label={t('jobs.filterState')}
        placeholder={t('jobs.statePlaceholder')}
        value={typed}
        onChangeText={(text) => {
          setTyped(text);
          setStateError(undefined);
        }}
        error={stateError}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={2}
        testID="jobs-state"
      />
      <ChoiceChips<JobDriverType | 'all'>
        options={[
          { value: 'all', label: t('jobs.allTypes') },
          ...JOB_DRIVER_TYPES.map((value) => ({ value, label: driverTypeLabel(value, t) })),
        ]}
        value={driverType ?? 'all'}
        onChange={(value) => setDriverType(value === 'all' ? null : value)}
        testID="jobs-type"
      />
      <Touchable onPress={() => saveSearch()} style={styles.save} testID="jobs-save-search">
        <BellPlus size={18} color={colors.accentPurple} />
        <AppText variant="bodyStrong" color={colors.accentPurple}>
          {t('jobs.saveSearch')}
        </AppText>
        <TouchMargin x={6} y={6} />
      </Touchable>
    </Card>
  );

  // The filter string changes with either choice: it is 'null null' at the start and 'TX null'
  // once TX is typed.
  return (
    <List
      data={jobs.data?.data ?? []}
      keyExtractor={({ ulid }) => ulid}
      filter={`${state} ${driverType}`}
      renderItem={({ item }) => <JobCard job={item} onPress={() => openJob(item.ulid)} testID={`job-${item.ulid}`} />}
      ListHeaderComponent={filter}
      ListEmptyComponent={<NoRows read={jobs} failed={t('jobs.error')} icon={Briefcase} title={t('jobs.empty')} />}
    />
  );
}

const styles = StyleSheet.create({
  filter: { gap: spacing.md, marginBottom: spacing.md, paddingBottom: spacing.sm },
  save: { minHeight: 36, flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: 6 },
});
