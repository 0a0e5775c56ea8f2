/*
 * Connects the page preview to the uploader's draft, either for the whole scan or for one image
 * out of it. It turns the preview's callbacks into changes of the draft, and runs the camera or
 * scanner for a retake.
 */
import { captureFromCamera, scanDocument } from '@/media/pick';
import type { PickedImage } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { PagePreviewModal } from './PagePreviewModal';
import { rotatePage } from './rotatePage';
import type { DocumentUploaderState } from './useDocumentUploader';
import type { WithCamera } from './useUploadDraft';

type Props = {
  uploader: DocumentUploaderState;
  /** All pages of the scan, or the place of one image; null keeps the preview closed. */
  shown: 'scan' | number | null;
  withCamera: WithCamera;
  onScan: () => void;
  onClose: () => void;
};

/** Looks through what has been added, and changes it. */
export function UploaderPreview({ uploader, shown, withCamera, onScan, onClose }: Props) {
  const { draft, docType } = uploader;
  const isScan = shown === 'scan';
  // For a single image the preview sees a list of one and reports index 0; with `shown` 2 this
  // gives back 2, its place in the draft. For a scan both places are the same, so `movePage` needs
  // no translation.
  const placeOf = (index: number) => (typeof shown === 'number' ? shown : index);
  const pages = typeof shown === 'number' ? draft.slice(shown, shown + 1) : draft;

  const rotate = async (page: PickedImage) => {
    // A failed rotation becomes null and leaves the page as it was.
    const turned = await rotatePage(page).catch(() => null);
    if (turned) uploader.replacePage(page, turned);
  };
  const retake = async (page: PickedImage) => {
    onClose();
    const takeAnew = docType === 'photo' ? captureFromCamera : () => scanDocument(1);
    const images = await imagesFrom(() => withCamera(takeAnew));
    // No images, as after a cancelled retake, keeps the old page.
    if (images.length > 0) uploader.retakePage(page, images);
  };

  return (
    <PagePreviewModal
      openAt={shown === null ? null : 0}
      pages={pages}
      isMultiPage={isScan}
      onClose={onClose}
      onMove={uploader.movePage}
      onRotate={rotate}
      onRetake={retake}
      onRemove={(index) => {
        uploader.removePage(placeOf(index));
        // `pages` is still the list from before the removal, so 1 means that nothing is left to
        // show.
        if (pages.length === 1) onClose();
      }}
      onAddPage={() => {
        onClose();
        onScan();
      }}
    />
  );
}
