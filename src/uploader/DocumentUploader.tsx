/*
 * The upload screen: it gathers scans, images and files, lets the person look through them, and
 * sends them off. Every source feeds the one `uploader`, and the list, footer and preview all draw
 * from that same state. The component itself keeps only which preview is open and which pickers
 * are busy. After a finished upload it closes by itself, unless something new is being added.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useLeaving } from '@/core/screen/useLeaving';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, colors, Screen, spacing, useBusy, useButtonBehind } from '@/kit';
import { type DocumentType, docTypeLabel } from '@/media/documentTypes';
import { captureFromCamera, pickFromLibrary, scanDocument } from '@/media/pick';
import type { PickResult } from '@/media/picked';
import { imagesFrom, usableFiles } from '@/media/sources';
import { DocumentPreviewList } from './DocumentPreviewList';
import { DocumentSourceActions } from './DocumentSourceActions';
import { DocumentTypeSelector } from './DocumentTypeSelector';
import { DocumentUploadFooter } from './DocumentUploadFooter';
import type { AutoLaunch } from './routeParams';
import type { UploadTarget } from './submit';
import { UploaderPreview } from './UploaderPreview';
import { useAllowedDocTypes } from './useAllowedDocTypes';
import { useDocumentUploader } from './useDocumentUploader';
import { useUploadDraft } from './useUploadDraft';

/**
 * The target comes without a document type, since that can still change on this screen and is held
 * by the uploader.
 */
type DocumentUploaderProps = Omit<UploadTarget, 'docType'> & {
  loadNumber: string | null;
  /**
   * Fixes the type and hides the selector, provided that this person may upload it.
   */
  lockedType: DocumentType | null;
  /**
   * Only the first choice in the selector, which the person can change.
   */
  suggestedType: DocumentType | null;
  /** What to open at once, when the screen first shows. */
  autoLaunch: AutoLaunch | null;
  onDone: () => void;
};

/** How long "uploaded" stays on the screen before it closes by itself. */
const DONE_MS = 1200;

export function DocumentUploader({ lockedType, suggestedType, autoLaunch, onDone, ...target }: DocumentUploaderProps) {
  const { t } = useTexts();
  const { allowed, canUpload } = useAllowedDocTypes();
  // A locked type that may not be uploaded counts as no lock, so the selector appears instead of a
  // screen that is stuck on a forbidden type.
  const locked = lockedType && canUpload(lockedType) ? lockedType : null;
  const suggested = suggestedType && canUpload(suggestedType) ? suggestedType : null;
  const uploader = useDocumentUploader(locked ?? suggested, target, locked);
  const { docType, entries, fileCount, phase } = uploader;
  // 'scan' opens all pages, a number the image at that place, null nothing. Place 0 is valid, so
  // compare with null and do not test for truth.
  const [preview, setPreview] = useState<'scan' | number | null>(null);
  // "Upload" lies where the page's preview, which has just closed, had its "Remove".
  const tapUpload = useButtonBehind(preview !== null);
  const isPhoto = docType === 'photo';
  const isPreparing = phase === 'preparing';
  useLeaving(fileCount, isPreparing);
  // Wraps every picker on this screen, the library and the files as well as the camera.
  const withCamera = useUploadDraft(uploader, { ...target, lockedType: locked, suggestedType: suggested });

  // The picker runs inside `withCamera`, and `imagesFrom` turns its outcome into the images that
  // are added.
  const addImages = async (pick: () => Promise<PickResult>) =>
    uploader.addImages(await imagesFrom(() => withCamera(pick)));
  const [isScanning, scan] = useBusy(() => addImages(isPhoto ? captureFromCamera : scanDocument));
  const [isChoosingImages, chooseImages] = useBusy(() => addImages(pickFromLibrary));
  const [isChoosing, chooseFiles] = useBusy(async () => uploader.addFiles(await withCamera(usableFiles)));

  // An effect event, so that the effect below can start the current picker without listing it as a
  // dependency.
  const launch = useEffectEvent(() => {
    if (autoLaunch) void { camera: scan, library: chooseImages, file: chooseFiles }[autoLaunch]();
  });
  // The empty list ties this to mounting: later renders must not open the picker again.
  useEffect(() => launch(), []);

  const isAdding = isScanning || isChoosingImages || isChoosing;
  // A file in the list or an open picker holds the screen, or it would close on somebody who is
  // adding more.
  const isOver = phase === 'done' && fileCount === 0 && !isAdding;
  // Reads the latest `onDone` when the timer fires. As a dependency, a new function from the
  // parent would restart the wait at each render.
  const close = useEffectEvent(onDone);
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(() => close(), DONE_MS);
    // Stops the closing when something is added within the 1200 ms, as `isOver` then turns false.
    return () => clearTimeout(timer);
  }, [isOver]);

  return (
    <Screen>
      <AppHeader
        title={locked ? t('upload.titleType', { type: docTypeLabel(locked, t) }) : t('documents.uploadTitle')}
        onBack={onDone}
        aboveSheet
      >
        {target.loadNumber ? (
          <AppText variant="caption" color={colors.onDarkMuted} align="center">
            {t('upload.loadNumber', { number: target.loadNumber })}
          </AppText>
        ) : null}
      </AppHeader>
      <ContentSheet variant="sheet" contentStyle={styles.content}>
        {locked ? null : <DocumentTypeSelector allowed={allowed} value={docType} onChange={uploader.setDocType} />}
        <DocumentSourceActions
          isPhoto={isPhoto}
          onScan={scan}
          onLibrary={chooseImages}
          onFile={chooseFiles}
          isChoosing={isChoosing}
        />
        <DocumentPreviewList
          entries={entries}
          batch={uploader.batch}
          docType={docType}
          loadNumber={target.loadNumber}
          isLocked={isPreparing}
          onOpen={(entry) => setPreview(entry.kind === 'image' ? entry.index : 'scan')}
          onDelete={uploader.removeEntry}
          onClearAll={uploader.clearAll}
        />
      </ContentSheet>
      <DocumentUploadFooter
        phase={phase}
        batch={uploader.batch}
        fileCount={fileCount}
        hasType={docType !== null}
        onUpload={() => tapUpload(uploader.upload)}
        onRetry={uploader.retryFailed}
        onLeave={onDone}
      />
      <UploaderPreview
        uploader={uploader}
        shown={preview}
        withCamera={withCamera}
        onScan={scan}
        onClose={() => setPreview(null)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.xl } });
