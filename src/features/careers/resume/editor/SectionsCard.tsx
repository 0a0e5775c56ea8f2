/*
 * Lists the switches that decide what the public résumé shows and whether it carries `noindex`.
 * The rows come from one table, and `ResumeSwitch` saves the field that its row names, so another
 * yes-or-no field needs just a new entry there.
 */
import { StyleSheet, View } from 'react-native';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { AppText, BadgeCheck, Card, colors } from '@/kit';
import { CardSection } from '../../CardSection';
import type { DriverResume } from '../resume';
import { ResumeSwitch } from './ResumeSwitch';

type Section = { field: keyof DriverResume; label: TextKey; hint?: TextKey; isVerified?: boolean };

/**
 * The order here is the order on screen. `field` is also the row's key and part of its test id, so
 * it mustn't occur twice.
 */
const SECTIONS: Section[] = [
  { field: 'show_experience', label: 'resume.experience', hint: 'resume.experienceHint', isVerified: true },
  { field: 'show_miles', label: 'resume.miles' },
  { field: 'show_inspections', label: 'resume.inspections', isVerified: true },
  { field: 'show_endorsements', label: 'resume.endorsements' },
  { field: 'noindex', label: 'resume.noindex', hint: 'resume.noindexHint' },
];

/**
 * A field that is missing counts as off, unlike `show_equipment` in the owner-operator's card,
 * which counts as on. While the profile is off the rows are disabled but still show their stored
 * values.
 */
export function SectionsCard({ resume }: { resume: DriverResume }) {
  const { t } = useTexts();
  const verified = (
    <View style={styles.mark}>
      <BadgeCheck size={14} color={colors.accentPurple} />
      <AppText variant="caption" color={colors.accentPurple}>
        {t('resume.verified')}
      </AppText>
    </View>
  );
  return (
    <Card>
      <CardSection title={t('resume.sections')}>
        {SECTIONS.map(({ field, label, hint, isVerified }) => (
          <ResumeSwitch
            key={field}
            field={field}
            label={t(label)}
            hint={hint && t(hint)}
            mark={isVerified ? verified : null}
            value={resume[field] === true}
            disabled={!resume.enabled}
          />
        ))}
      </CardSection>
    </Card>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: 3 } });
