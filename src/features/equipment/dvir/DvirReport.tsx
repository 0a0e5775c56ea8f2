/*
 * Shows one finished inspection: a summary card, the defects if there are any, and the photos. It
 * only draws the report it is given and reads nothing itself. Codes for unit type, condition, zone
 * and severity become texts through the label helpers on the way.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, formatDate, layout, numberFormat, spacing } from '@/kit';
import { labelOf } from '../labels';
import { inspectionTypeLabel, severityLabel, severityTone, zoneLabel } from './labels';
import { ReportPhotos } from './ReportPhotos';
import type { DvirDefect, DvirDetail } from './records';
import { SpecRow } from './SpecRow';

/**
 * The condition badge takes its text from condition but its tone from open_defect_count, so the
 * two fields must agree. A truck with unit 801 is headed "Truck 801"; without a unit the trim
 * leaves just "Truck".
 */
export function DvirReport({ report }: { report: DvirDetail }) {
  const { t, language } = useTexts();
  // The loose comparison with null below also catches undefined, while a reading of 0 is still
  // shown. Empty notes are left out like missing ones.
  const { odometer_miles: miles, notes, defects } = report;
  return (
    <>
      <Card style={layout.stack} testID="dvir-summary">
        <View style={styles.line}>
          <AppText variant="h2" style={layout.texts}>
            {`${labelOf('dvir.unit.', report.unit_type, t)} ${report.unit ?? ''}`.trim()}
          </AppText>
          <Badge tone={report.open_defect_count > 0 ? 'danger' : 'success'} style={styles.badge}>
            {labelOf('dvir.condition.', report.condition, t)}
          </Badge>
        </View>
        <SpecRow label={t('dvir.title')} value={inspectionTypeLabel(report.inspection_type, t)} />
        <SpecRow label={t('expenses.date')} value={formatDate(report.inspected_at, language)} />
        {miles == null ? null : <SpecRow label={t('dvir.odometer')} value={numberFormat(language).format(miles)} />}
        {notes ? <SpecRow label={t('dvir.notes')} value={notes} /> : null}
      </Card>
      {defects.length > 0 ? (
        <Card style={layout.stack} testID="dvir-defects">
          <AppText variant="h3" role="heading">
            {t('dvir.defects')}
          </AppText>
          {defects.map((defect) => (
            <DefectRow key={`${defect.area} ${defect.description}`} defect={defect} />
          ))}
        </Card>
      ) : null}
      <ReportPhotos photos={report.photos} />
    </>
  );
}

/**
 * A defect sent without a note carries its zone as the description, so area "lights" with
 * description "lights" shows the zone's name once. Once resolved, the badge says so in the success
 * tone, whatever the severity was.
 */
function DefectRow({ defect: { area, description, severity, resolved } }: { defect: DvirDefect }) {
  const { t } = useTexts();
  return (
    <View style={styles.line}>
      <View style={layout.texts}>
        <AppText variant="bodyStrong">{zoneLabel(area, t)}</AppText>
        {description === area ? null : <AppText color={colors.muted}>{description}</AppText>}
      </View>
      <Badge tone={resolved ? 'success' : severityTone(severity)}>
        {resolved ? t('dvir.resolved') : severityLabel(severity, t)}
      </Badge>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.md },
  badge: { alignSelf: 'center' },
});
