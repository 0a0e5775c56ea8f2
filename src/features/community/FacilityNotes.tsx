/*
 * Shows a short preview of the notes about one facility, with a link to the facility's page. The
 * notes come from a query by the facility's id, and each row hands its note back to the block,
 * which holds the one mutation that toggles the helpful vote. The block takes no room at all until
 * there is a note to show.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { hasText, useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, Lightbulb, radius, spacing, ThumbsUp, TouchMargin } from '@/kit';
import { type FacilityNote, useFacilityNotes, useToggleHelpful } from './facilityNotes';

/**
 * Limits the rows only; the link still tells the number of all the notes that were loaded.
 */
const MOST_NOTES = 2;

/** The first of the tips that drivers have left about a facility, and the way to all of them. */
export function FacilityNotes({ facilityUlid, testID }: { facilityUlid: string; testID: string }) {
  const { t } = useTexts();
  const router = useRouter();
  // The empty default makes loading, a failed read without data and a facility without notes look
  // alike: nothing is drawn.
  const { data: notes = [] } = useFacilityNotes(facilityUlid);
  const { mutate: toggleHelpful } = useToggleHelpful(facilityUlid);
  if (notes.length === 0) return null;
  return (
    <View style={styles.block} testID={testID}>
      <View style={styles.line}>
        <Lightbulb size={14} color={colors.warning} strokeWidth={2} />
        <AppText variant="caption" style={styles.fill}>
          {t('notes.title')}
        </AppText>
        <Pressable
          role="button"
          onPress={() => router.push(`/facilities/${encodeURIComponent(facilityUlid)}`)}
          testID={`${testID}-all`}
          style={({ pressed }) => [styles.line, pressed && styles.pressed]}
        >
          <AppText variant="caption" color={colors.accentPurple}>
            {t('notes.all', { count: notes.length })}
          </AppText>
          <ChevronRight size={12} color={colors.accentPurple} strokeWidth={2.4} />
          <TouchMargin x={8} y={12} />
        </Pressable>
      </View>
      {notes.slice(0, MOST_NOTES).map((note) => (
        <Note key={note.ulid} note={note} onHelpful={() => toggleHelpful(note)} />
      ))}
    </View>
  );
}

/**
 * Holds no state of its own: the vote and its count come from the note, so they change when the
 * note does. The user's own note shows its count, but its button is disabled.
 */
function Note({ note, onHelpful }: { note: FacilityNote; onHelpful: () => void }) {
  const { t } = useTexts();
  const { ulid, kind, body, voted, mine, helpful_count } = note;
  // The key is built from data, so it may have no text. Such a kind is shown under the text for
  // "other" and not as a raw key.
  const label = `notes.kind.${kind}`;
  // Colour and fill follow the vote together, and `aria-pressed` tells a screen reader the same.
  const color = voted ? colors.accentPurple : colors.muted3;
  return (
    <View style={styles.note} testID={`note-${ulid}`}>
      <AppText variant="caption" color={colors.accentPurple}>
        {t(hasText(label) ? label : 'notes.kind.other')}
      </AppText>
      <AppText>{body}</AppText>
      <Pressable
        role="button"
        aria-pressed={voted}
        aria-selected={voted}
        disabled={mine}
        onPress={onHelpful}
        testID={`note-helpful-${ulid}`}
        style={({ pressed }) => [styles.line, styles.helpful, pressed && styles.pressed]}
      >
        <ThumbsUp size={14} color={color} fill={voted ? colors.indigoTint : 'none'} strokeWidth={2} />
        <AppText variant="caption" color={color}>
          {t('notes.helpful', { count: helpful_count })}
        </AppText>
        <TouchMargin x={8} y={10} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  fill: { flex: 1 },
  note: { gap: 2, padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.bgAlt },
  helpful: { alignSelf: 'flex-start', marginTop: spacing.xs },
  pressed: { opacity: 0.6 },
});
