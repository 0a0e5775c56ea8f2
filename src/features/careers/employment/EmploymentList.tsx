/*
 * Lists the driver's jobs in two groups, confirmed ones first and self-reported ones after. The
 * list comes from a query, and its unread, empty and filled states are drawn differently. Each
 * self-reported row carries a delete button that asks first and then sends the request through a
 * write hook tied to the same list key.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Briefcase,
  Card,
  colors,
  dotted,
  EmptyState,
  formatDate,
  IconButton,
  layout,
  spacing,
  Trash2,
  useOneAtATime,
} from '@/kit';
import { CardSection } from '../CardSection';
import { type Employment, useDeleteEmployment, useEmployments } from './employments';

/**
 * The order here is the order on the screen, and the flag picks the entries for each title.
 */
const GROUPS = [
  [true, 'employment.verified'],
  [false, 'employment.selfReported'],
] as const;

export function EmploymentList() {
  const { t } = useTexts();
  const read = useEmployments();
  const { data: entries } = read;
  // Undefined means not read yet or failed, which must not look like an empty history; only a list
  // that was read and has no rows gets the empty state below.
  if (!entries) return <Unread read={read}>{null}</Unread>;
  if (entries.length === 0) {
    const icon = <Briefcase size={24} color={colors.muted} />;
    return <EmptyState icon={icon} title={t('employment.empty')} message={t('employment.emptyHint')} />;
  }
  return GROUPS.map(([isVerified, title]) => {
    // Boolean() puts an entry whose flag is missing or null among the self-reported ones; a strict
    // comparison with the raw value would drop it from both groups.
    const rows = entries.filter(({ verified }) => Boolean(verified) === isVerified);
    // A group without entries gives null, so its heading doesn't stand alone.
    return rows.length > 0 ? (
      <CardSection key={title} title={t(title)}>
        {rows.map((entry) => (
          <FallsAlone key={entry.ulid}>
            <EmploymentRow entry={entry} />
          </FallsAlone>
        ))}
      </CardSection>
    ) : null;
  });
}

function EmploymentRow({ entry }: { entry: Employment }) {
  const { t, language } = useTexts();
  const { ulid, company, position, from_on, to_on, reason_for_leaving: reason, verified } = entry;
  // A job from January 2, 2020 without an end reads "Jan 2, 2020 — Present" in English.
  const period = `${formatDate(from_on, language)} — ${to_on ? formatDate(to_on, language) : t('employment.present')}`;
  return (
    <Card elevation="list" style={layout.rowSm} testID={`employment-${ulid}`}>
      <View style={styles.texts}>
        <View style={layout.rowSm}>
          <AppText variant="cardTitle" numberOfLines={1} style={styles.company}>
            {company}
          </AppText>
          {verified ? <Badge tone="success">{t('employment.verified')}</Badge> : null}
        </View>
        <AppText variant="caption">{dotted(position, period)}</AppText>
        {reason ? <AppText variant="caption">{`${t('employment.fields.reason')}: ${reason}`}</AppText> : null}
      </View>
      {verified ? null : <DeleteButton entry={entry} />}
    </Card>
  );
}

function DeleteButton({ entry: { ulid, company } }: { entry: Employment }) {
  const { t } = useTexts();
  const { mutateAsync: remove } = useDeleteEmployment();
  // Wraps the question and the request together, so that the guard covers the time the dialog is
  // open as well.
  const press = useOneAtATime(async () => {
    const question = { title: t('employment.deleteTitle'), message: company, action: t('employment.delete') };
    // Declining sends nothing. A failed delete is shown by showFailure, and the row stays because
    // nothing here removes it by hand.
    if (await askToConfirm(question)) await remove(ulid).catch(showFailure);
  });
  return (
    <IconButton
      icon={Trash2}
      size={18}
      color={colors.danger}
      label={t('employment.delete')}
      about={company}
      onPress={press}
      style={styles.delete}
      testID={`employment-delete-${ulid}`}
    />
  );
}

/**
 * The company name may shrink, so a long one is cut to its single line and leaves room for the
 * badge. The negative margin moves the delete button toward the card's edge.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, gap: spacing.xs },
  company: { flexShrink: 1 },
  delete: { marginRight: -spacing.md },
});
