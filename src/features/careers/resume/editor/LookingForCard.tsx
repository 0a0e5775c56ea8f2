/*
 * Collects what kind of work a driver wants: three groups of chips and the date from which he is
 * free. A tap is saved at once, without a save button. The chips are drawn from the stored profile
 * and not from local state, so a chip turns when the profile does. `ResumeEditor` shows the card
 * while the driver is open to work.
 */
import { StyleSheet, View } from 'react-native';
import { textOr, useTexts } from '@/i18n/i18n';
import { Card, Chip, DateField, layout, spacing } from '@/kit';
import { CardSection } from '../../CardSection';
import type { DriverResume } from '../resume';
import { useSaveAtOnce } from '../useSaveAtOnce';

/**
 * `field` names the list in the profile, and a value is both what is stored there and the end of
 * its text's key: `otr` under `resume.home` is looked up as `resume.home.otr`, with `otr` itself
 * as the substitute. `as const` keeps the literal types, without which `resume[field]` and
 * `t(title)` wouldn't pass the type check.
 */
const GROUPS = [
  {
    field: 'work_types',
    title: 'resume.lookingFor',
    labels: 'resume.work',
    // The server names these otherwise for jobs and for past employment.
    values: ['company_driver', 'owner_operator', 'lease_operator', 'team'],
  },
  {
    field: 'equipment',
    title: 'resume.equipmentTitle',
    labels: 'resume.equipment',
    values: [
      'dry_van',
      'reefer',
      'flatbed',
      'step_deck',
      'tanker',
      'car_hauler',
      'intermodal',
      'power_only',
      'box_truck',
      'hotshot',
      'dump',
      'livestock',
    ],
  },
  {
    field: 'home_time',
    title: 'resume.homeTime',
    labels: 'resume.home',
    values: ['daily', 'weekly', 'biweekly', 'otr'],
  },
] as const;

/**
 * With `['reefer', 'tanker']`, the value `reefer` leaves `['tanker']` and `hotshot` is added at
 * the end. Both ways make a new array, so the stored list isn't changed in place.
 */
const toggled = (list: string[], value: string) =>
  list.includes(value) ? list.filter((other) => other !== value) : [...list, value];

export function LookingForCard({ resume }: { resume: DriverResume }) {
  const { t } = useTexts();
  const save = useSaveAtOnce();
  return (
    <Card style={layout.stackWide} testID="resume-looking-for">
      {GROUPS.map(({ field, title, labels, values }) => (
        <CardSection key={field} title={t(title)}>
          <View style={styles.chips}>
            {values.map((value) => (
              <Chip
                key={value}
                label={textOr(`${labels}.${value}`, value, t)}
                isOn={resume[field]?.includes(value) ?? false}
                // `save` asks for the change when its turn comes: by then `stored` holds the taps before it.
                onPress={() => save((stored) => ({ [field]: toggled(stored[field] ?? [], value) }))}
                testID={`resume-${field}-${value}`}
              />
            ))}
          </View>
        </CardSection>
      ))}
      <DateField
        label={t('resume.availableFrom')}
        value={resume.available_from}
        minimumDate={new Date()}
        onChange={(available_from) => save({ available_from })}
        testID="resume-available-from"
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
