import type { PickedImage } from '@/media/picked';
import type { ListingInput } from '../../sellerRecords';
import type { DraftChanges, ListingDraft } from '../draft/listingDraft';
import type { Submission } from '../sending/submissions';

/** `id` is null for a photo that is only on the phone. */
export type GridPhoto = { key: string; uri: string; id: number | null };

export type PickedPhoto = Pick<PickedImage, 'uri' | 'fileName'>;

/** What the wizard works on: a new listing that lives on the phone, or one that the server has. Its actions may reject. */
export type WizardSubject = {
  isEdit: boolean;
  draft: ListingDraft;
  /** What the draft of an edited listing began with. */
  opened?: ListingDraft;
  patch(changes: DraftChanges): void;

  photos: GridPhoto[];
  addPhotos(picked: PickedPhoto[]): Promise<void>;
  removePhoto(position: number): Promise<void>;
  movePhoto(position: number, step: -1 | 1): Promise<void>;

  /** The address of the draft's video, else of the one on the server; null without a video. */
  video: string | null;
  setVideoFile(uri: string, seconds: number | null): Promise<void>;
  clearVideo(): Promise<void>;

  /** Set while a submit of this listing runs, also one that an earlier opening began. */
  submission: Submission | undefined;
  submitAll(input: ListingInput): Promise<void>;
};
