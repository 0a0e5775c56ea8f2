/*
 * Shows one tip with its kind, its text and two actions. The first marks or unmarks it as helpful
 * and is disabled on the user's own tip. The second depends on `mine`: the author deletes the tip,
 * anyone else reports it after a confirmation. `tapBin` comes from the parent, so the cards of one
 * list can share it.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { hasText, useTexts } from '@/i18n/i18n';
import {
  AppText,
  colors,
  Flag,
  IconButton,
  layout,
  radius,
  spacing,
  type TapBin,
  ThumbsUp,
  Touchable,
  TouchMargin,
  Trash2,
  useOneAtATime,
} from '@/kit';
import { type FacilityNote, reportNote, useDeleteNote, useToggleHelpful } from './notes';

type NoteCardProps = { note: FacilityNote; facilityUlid: string; tapBin: TapBin };

export function NoteCard({ note, facilityUlid, tapBin }: NoteCardProps) {
  const { t } = useTexts();
  const { mutate: toggleHelpful } = useToggleHelpful(facilityUlid);
  // `isDeleted` disables the bin after a successful delete, as the card can stay on screen until
  // the list has been read again.
  const { mutateAsync: deleteNote, isSuccess: isDeleted } = useDeleteNote(facilityUlid);
  const { ulid, kind, body, voted, mine, helpful_count } = note;
  // A kind that the app has no text for is labelled as other.
  const label = `notes.kind.${kind}`;
  const color = voted ? colors.accentPurple : colors.muted;

  async function report() {
    const question = { title: t('notes.reportTitle'), message: t('notes.reportBody'), action: t('notes.report') };
    // Declining resolves without sending anything, so it isn't shown as a failure.
    if (await askToConfirm(question)) await reportNote(ulid);
  }
  // One handler covers both cases. `report` is async, so its errors arrive as a rejection too, and
  // the one `catch` shows either failure.
  const deleteOrReport = useOneAtATime(() => (mine ? deleteNote(ulid) : report()).catch(showFailure));

  // A press on the bin goes through `tapBin`, while a report starts directly, since it asks its
  // own question first.
  return (
    <View style={styles.note} testID={`note-${ulid}`}>
      <AppText variant="caption" color={colors.accentPurple}>
        {t(hasText(label) ? label : 'notes.kind.other')}
      </AppText>
      <AppText>{body}</AppText>
      <View style={styles.actions}>
        <Touchable
          aria-pressed={voted}
          aria-selected={voted}
          disabled={mine}
          onPress={() => toggleHelpful(note)}
          testID={`note-helpful-${ulid}`}
          style={layout.rowXs}
        >
          <ThumbsUp size={14} color={color} fill={voted ? colors.indigoTint : 'none'} strokeWidth={2} />
          <AppText variant="caption" color={color}>
            {t('notes.helpful', { count: helpful_count })}
          </AppText>
          <TouchMargin x={8} y={12} />
        </Touchable>
        <IconButton
          icon={mine ? Trash2 : Flag}
          size={15}
          color={colors.muted3}
          label={t(mine ? 'notes.delete' : 'notes.report')}
          onPress={() => (mine ? tapBin(deleteOrReport) : deleteOrReport())}
          disabled={isDeleted}
          style={styles.end}
          testID={`note-${mine ? 'delete' : 'report'}-${ulid}`}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { gap: 2, padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.bgAlt },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: spacing.xs },
  end: { margin: -spacing.md },
});
