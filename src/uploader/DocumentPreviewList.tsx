/*
 * Shows what has been added to an upload as a card with one row per entry, and falls back to a
 * line of text once there are no entries. That line is worked out from the batch that has left for
 * the outbox. Rows report taps to the caller, which owns the entries; nothing is removed here. The
 * name and subtitle of a row are derived from the entry's kind, and also serve as its spoken
 * texts.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { type Translate, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  dotted,
  FileText,
  IconTile,
  layout,
  spacing,
  Touchable,
  TouchMargin,
  Trash2,
  useBins,
} from '@/kit';
import { type DocumentType, docTypeLabel } from '@/media/documentTypes';
import { isPdf } from '@/media/prepare';
import { useIsStored } from '@/outbox/useOfflineQueue';
import { Picture } from '@/platform/ui/Picture';
import type { UploadBatch } from './batch';
import type { UploaderEntry } from './entries';
import { formatBytes } from './formatBytes';

type Props = {
  entries: UploaderEntry[];
  /** What has left the list for the outbox. */
  batch: UploadBatch;
  /**
   * Null until a type is chosen; it matters here only for the file name of a scan.
   */
  docType: DocumentType | null;
  loadNumber: string | null;
  /** While an upload is being prepared, what belongs to it stays as it is. */
  isLocked: boolean;
  /**
   * Called for scans and images only: a row of kind 'file' cannot be opened.
   */
  onOpen: (entry: UploaderEntry) => void;
  onDelete: (entry: UploaderEntry) => void;
  onClearAll: () => void;
};

/** From this number on, clearing the list asks first. */
const MANY = 3;

export function DocumentPreviewList(props: Props) {
  const { entries, batch, docType, loadNumber, isLocked, onOpen, onDelete, onClearAll } = props;
  const { t } = useTexts();
  const isStored = useIsStored();
  // One instance serves the bins of all rows. It gets the row count, which changes whenever a
  // deletion moves the rows below up under the thumb.
  const tapBin = useBins(entries.length);
  if (entries.length === 0) {
    // Without entries, a total of 0 means that nothing was uploaded yet. Otherwise the line counts
    // what is still under way: of 3 items with 1 delivered and 1 rejected, 3 - 1 - 1 = 1 is left.
    // At 0 there is nothing more to say, and nothing is drawn.
    const { total, delivered, rejected } = batch;
    if (total === 0) return <AppText variant="caption">{t('upload.noFiles')}</AppText>;
    const count = total - delivered - rejected;
    if (count === 0) return null;
    return <AppText variant="bodyStrong">{isStored ? t('upload.saved', { count }) : t('offline.noRoomBody')}</AppText>;
  }

  // Two entries are cleared at once, because the count is compared first and the question is never
  // put; three or more go only after the person agrees.
  const clearAll = async () => {
    const count = entries.length;
    const question = { title: t('upload.clearTitle'), message: t('upload.clearBody', { count }) };
    const answers = { action: t('upload.clearAll'), refusal: t('upload.keepEditing') };
    if (count < MANY || (await askToConfirm({ ...question, ...answers }))) onClearAll();
  };

  return (
    <View style={layout.stack}>
      <View style={styles.heading}>
        <AppText variant="label" role="heading">
          {t('upload.added', { count: entries.length })}
        </AppText>
        <Touchable disabled={isLocked} onPress={clearAll} style={isLocked && styles.off}>
          <AppText variant="label" color={colors.accentPurple}>
            {t('upload.clearAll')}
          </AppText>
          <TouchMargin x={12} y={14} />
        </Touchable>
      </View>
      <Card padded={false} elevation="list">
        {entries.map((entry) => (
          <EntryRow
            key={entry.key}
            entry={entry}
            name={nameOf(entry, docType, loadNumber, t)}
            isLocked={isLocked}
            onOpen={() => onOpen(entry)}
            onDelete={() => tapBin(() => onDelete(entry))}
          />
        ))}
      </Card>
    </View>
  );
}

type RowProps = { entry: UploaderEntry; name: string; isLocked: boolean; onOpen: () => void; onDelete: () => void };

/**
 * Takes the finished name from the list, as that depends on the document type and load number,
 * which the row does not know. While locked, both opening and deleting are disabled.
 */
function EntryRow({ entry, name, isLocked, onOpen, onDelete }: RowProps) {
  const { t } = useTexts();
  const picture = pictureOf(entry);
  // Built once, since the same content goes into a plain view for a file and into a touchable for
  // a scan or an image.
  const content = (
    <>
      <IconTile size={48} style={styles.thumbnail}>
        {picture ? <Picture uri={picture} style={styles.picture} /> : <FileText size={22} color={colors.muted} />}
      </IconTile>
      <View style={layout.texts}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {name}
        </AppText>
        <AppText variant="caption" numberOfLines={1}>
          {subtitleOf(entry, t)}
        </AppText>
      </View>
    </>
  );
  return (
    <View style={styles.row}>
      {entry.kind === 'file' ? (
        <View style={styles.entry}>{content}</View>
      ) : (
        <Touchable
          aria-label={t('upload.preview', { name })}
          aria-valuetext={subtitleOf(entry, t)}
          disabled={isLocked}
          onPress={onOpen}
          style={styles.entry}
        >
          {content}
        </Touchable>
      )}
      <Touchable
        aria-label={t('upload.delete', { name })}
        disabled={isLocked}
        onPress={onDelete}
        style={[styles.delete, isLocked && styles.off]}
      >
        <Trash2 size={20} color={colors.danger} />
      </Touchable>
    </View>
  );
}

/**
 * Files keep their own name. An image without one is numbered by its place, counted from 1, so
 * index 0 becomes photo 1. A scan has no name yet, and gets one from the type's label and the load
 * number.
 */
export function nameOf(entry: UploaderEntry, docType: DocumentType | null, loadNumber: string | null, t: Translate) {
  if (entry.kind === 'file') return entry.file.name;
  if (entry.kind === 'image') return entry.image.fileName ?? t('upload.photoN', { n: entry.index + 1 });
  const label = docType ? docTypeLabel(docType, t) : '';
  // Spaces in the label become underscores, and a missing part is dropped with its separator:
  // "Scale ticket" with load "123" gives "Scale_ticket_123.pdf", and without a load
  // "Scale_ticket.pdf".
  return `${[label.replace(/\s+/g, '_'), loadNumber].filter(Boolean).join('_')}.pdf`;
}

/**
 * A PDF shows its pages and size, or the word PDF in place of the pages when their count is
 * unknown or 0. Any other file passes false for the first part, which leaves the size as the only
 * text.
 */
export function subtitleOf(entry: UploaderEntry, t: Translate): string {
  if (entry.kind === 'scan') return t('upload.pages', { count: entry.pages.length });
  if (entry.kind === 'image') return t('upload.image');
  const { mimeType, pageCount, size } = entry.file;
  const pages = pageCount ? t('upload.pages', { count: pageCount }) : 'PDF';
  return dotted(isPdf(mimeType) && pages, formatBytes(size));
}

/**
 * A scan is represented by its first page. Undefined, as for a PDF or a scan without pages, makes
 * the row draw the file icon.
 */
function pictureOf(entry: UploaderEntry): string | undefined {
  if (entry.kind === 'scan') return entry.pages[0]?.uri;
  if (entry.kind === 'image') return entry.image.uri;
  return entry.file.mimeType.startsWith('image/') ? entry.file.uri : undefined;
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.md },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  thumbnail: { borderWidth: 1, borderColor: colors.hairline, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  delete: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
});
