/*
 * Reads a facility's tips and shows them in one of two forms. The full form lists them with a
 * placeholder while loading, a retry after a failed read, a line when there are none, and the row
 * for adding one. The compact form shows the first few with a link to the facility. Each tip is
 * drawn by a `NoteCard`, and the cards share one `tapBin`.
 */
import { View } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, Lightbulb, layout, Skeleton, Touchable, TouchMargin, useBins } from '@/kit';
import { AddNote } from './AddNote';
import { NoteCard } from './NoteCard';
import { useFacilityNotes } from './notes';

/**
 * With 5 tips the compact form draws 2, while its link still counts 5.
 */
const COMPACT_NOTES = 2;

type FacilityNotesProps = {
  facilityUlid: string;
  /** For a load's stop: the first tips and the way to all of them, or nothing. */
  compact?: boolean;
  testID?: string;
};

/** The tips that drivers have left about a facility. */
export function FacilityNotes({ facilityUlid, compact = false, testID = 'facility-notes' }: FacilityNotesProps) {
  const { t } = useTexts();
  const router = useRouter();
  const { data, error, isLoading, refetch } = useFacilityNotes(facilityUlid);
  // Missing data becomes an empty list for counting and mapping. The line for no tips looks at
  // `data` itself, so loading isn't mistaken for having none.
  const notes = data ?? [];
  // Hooks must run in the same order on each render, so this one stands above the early return.
  const tapBin = useBins(notes.length);
  // The list is also empty while the first read runs or after it has failed, so the compact form
  // shows neither placeholder nor error.
  if (compact && notes.length === 0) return null;
  return (
    <View style={layout.stackSm} testID={testID}>
      <View style={layout.rowXs}>
        <Lightbulb size={14} color={colors.warning} strokeWidth={2} />
        <AppText variant="caption" style={layout.fill}>
          {t('notes.title')}
        </AppText>
        {compact ? (
          <Touchable
            onPress={() => router.push({ pathname: '/facilities/[ulid]', params: { ulid: facilityUlid } })}
            testID={`${testID}-all`}
            style={layout.rowXs}
          >
            <AppText variant="caption" color={colors.accentPurple}>
              {t('notes.all', { count: notes.length })}
            </AppText>
            <ChevronRight size={12} color={colors.accentPurple} strokeWidth={2.4} />
            <TouchMargin x={8} y={12} />
          </Touchable>
        ) : null}
      </View>
      {isLoading ? <Skeleton width="70%" height={12} /> : null}
      {error && !data ? <FailedRead error={error} onRetry={refetch} /> : null}
      {data?.length === 0 ? <AppText variant="caption">{t('notes.none')}</AppText> : null}
      {(compact ? notes.slice(0, COMPACT_NOTES) : notes).map((note) => (
        <FallsAlone key={note.ulid}>
          <NoteCard note={note} facilityUlid={facilityUlid} tapBin={tapBin} />
        </FallsAlone>
      ))}
      {compact ? null : <AddNote facilityUlid={facilityUlid} testID={`${testID}-add`} />}
    </View>
  );
}
