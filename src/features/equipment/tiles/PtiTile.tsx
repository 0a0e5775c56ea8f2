/*
 * Brings two sources together in one tile: the inspections of this unit, and the filed reports,
 * which are read for no unit in particular and narrowed down here. The later of the two newest
 * dates makes the subtitle. Reports are listed first, then the inspections through `GrowingRows`.
 * A refusal of the reports counts as having none, while other failures are passed on to
 * `SectionTile`.
 */
import { StyleSheet, View } from 'react-native';
import { protectedSource } from '@/core/api/address';
import { ApiError } from '@/core/api/errors';
import { useTimed } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ClipboardCheck, colors, dotted, formatDate, formatMiles, spacing } from '@/kit';
import { isPlaceholder } from '@/outbox/waiting';
import { Picture } from '@/platform/ui/Picture';
import { inspectionTypeLabel } from '../dvir/labels';
import { useDvirs } from '../dvir/queries';
import type { Dvir } from '../dvir/records';
import type { PtiInspection } from '../pti/api';
import { usePtiInspections } from '../pti/queries';
import { GrowingRows } from './GrowingRows';
import { SectionTile, type TileProps } from './SectionTile';
import { howLongAgo, latestFirst } from './summaries';
import { TileRow } from './TileRow';

/** The owner's own pre-trip inspections, and the inspection reports that name this unit's number. */
export function PtiTile({ unitType, ulid, unitNumber, ...tile }: TileProps & { unitNumber: string }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const own = usePtiInspections(unitType, ulid);
  const filed = useDvirs();
  // Somebody who drives for no company may be refused the reports, and has none.
  const isRefused = filed.error instanceof ApiError && filed.error.kind === 'forbidden';
  const inspections = own.data ?? [];
  // A report is matched by the unit's type and number, not by its ulid, so a truck and a trailer
  // that share a number stay apart. A unit without a number matches nothing, or it would collect
  // the reports that have none either.
  const reports = (filed.data?.data ?? []).filter(
    ({ unit_type, unit }) => unitNumber && unit_type === unitType && unit === unitNumber,
  );
  // Looks at the first entry of each list only, and so counts on both arriving with the newest
  // first. With no inspections and one report the pair is [undefined, date], and the filter leaves
  // the date. With neither, `last` is undefined.
  const [last] = latestFirst([inspections[0]?.inspected_on, reports[0]?.created_at], (date) => date).filter(Boolean);
  // Stays empty without a date, which selects the "none" text below.
  const age = useTimed((now) => last && howLongAgo(last, language, now));
  // A refused read is kept out of `reads`, because `SectionTile` would put its error in place of
  // the subtitle and hold back the `empty` text.
  return (
    <SectionTile
      {...tile}
      icon={ClipboardCheck}
      tint={colors.accentPurple2}
      title={t('equipment.section.pti')}
      reads={isRefused ? [own] : [own, filed]}
      subtitle={{
        text: age ? t('equipment.tiles.ptiLast', { date: age }) : t('equipment.tiles.ptiNone'),
      }}
      onAdd={() =>
        router.push({ pathname: '/equipment/pti-new', params: { equipable: ulid, equipableType: unitType } })
      }
      empty={inspections.length + reports.length === 0 && t('pti.empty')}
      testID="tile-pti"
    >
      {reports.map((report) => (
        <ReportRow key={report.ulid} report={report} />
      ))}
      <GrowingRows rows={inspections} keyOf={(inspection) => inspection.ulid}>
        {(inspection) => <InspectionRow inspection={inspection} />}
      </GrowingRows>
    </SectionTile>
  );
}

function ReportRow({ report }: { report: Dvir }) {
  const { t, language } = useTexts();
  const router = useRouter();
  // The words depend on all defects, the colour on the open ones. With 3 defects of which 0 are
  // open, the caption gives a count of 0 in the muted colour; with no defects at all it says so.
  const { ulid, inspection_type, created_at, defect_count, open_defect_count: count } = report;
  return (
    <TileRow
      title={dotted(inspectionTypeLabel(inspection_type, t), formatDate(created_at, language))}
      caption={
        <AppText variant="caption" color={count > 0 ? colors.warning : colors.muted}>
          {defect_count > 0 ? t('dvir.openDefects', { count }) : t('dvir.noDefects')}
        </AppText>
      }
      // The server doesn't know a report that still waits for signal.
      onPress={() => router.push(isPlaceholder(ulid) ? '/queue' : { pathname: '/dvir/[ulid]', params: { ulid } })}
      testID={`unit-report-${ulid}`}
    />
  );
}

/**
 * The strip of photos is left out when there are none, so that no empty box takes up room. A photo
 * without a `download_path` is skipped, as there is nothing to load it from.
 */
function InspectionRow({ inspection: { inspected_on, odometer, photos } }: { inspection: PtiInspection }) {
  const { language } = useTexts();
  return (
    <TileRow title={dotted(formatDate(inspected_on, language), odometer != null && formatMiles(odometer, language))}>
      {photos?.length ? (
        <View style={styles.photos}>
          {photos.map(({ ulid, download_path }) =>
            download_path ? <Picture key={ulid} {...protectedSource(download_path)} style={styles.photo} /> : null,
          )}
        </View>
      ) : null}
    </TileRow>
  );
}

/**
 * The pictures have a fixed size and wrap, so many photos make the row taller, not wider.
 */
const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  photo: { width: 56, height: 56, borderRadius: 10, backgroundColor: colors.chipBg },
});
