import { ApiError, hasRefused } from '@/core/api/errors';
import { randomUuid } from '@/platform/security/random';
import { deleteListingVideo, fetchMyListing, submitMyListing, updateMyListing } from '../../sellerApi';
import type { CreateRequest, ListingInput, MyListing } from '../../sellerRecords';
import { type DraftChanges, NOTHING_SENT } from '../draft/listingDraft';
import { storedDraft } from '../draft/storedDraft';
import { pushPhotos } from './pushPhotos';
import { pushVideo } from './pushVideo';
import { isSubmitting, NEW_LISTING, type ReportPhotos } from './submissions';

const isDraft = (listing: MyListing | null): listing is MyListing =>
  listing !== null && (listing.status ?? 'draft') === 'draft';

function nullIfGone(failure: unknown): null {
  if (failure instanceof ApiError && failure.kind === 'not_found') return null;
  throw failure;
}

function nullIfRefused(failure: unknown): null {
  if (hasRefused(failure)) return null;
  throw failure;
}

/**
 * Ends a stored draft whose listing is gone or has been sent for review in another way. Without signal the draft stays,
 * and so does one that the seller has begun to change: publishing it then makes a new listing.
 */
export async function discardIfStale(): Promise<void> {
  const draft = storedDraft.get();
  if (!draft.serverUlid || isSubmitting(NEW_LISTING)) return;
  const isStale = await fetchMyListing(draft.serverUlid)
    .catch(nullIfGone)
    .then(
      (listing) => !isDraft(listing),
      () => false,
    );
  if (isStale && storedDraft.get() === draft && !isSubmitting(NEW_LISTING)) await storedDraft.discard();
}

/** Writes to the phone at once how far the submit has come, for as long as the draft is the one that it began with. */
function progressKeeper() {
  const edition = storedDraft.edition();
  return (changes: DraftChanges) => {
    if (storedDraft.edition() !== edition) throw new Error('Another account has signed in.');
    storedDraft.change(changes);
    storedDraft.saveNow();
  };
}

/** Takes the stored draft to the server and sends it for review. A second try goes on where the first one failed. */
export async function publishDraft(
  input: ListingInput,
  report: ReportPhotos,
  sendCreate: (request: CreateRequest) => Promise<MyListing>,
): Promise<void> {
  const remember = progressKeeper();

  /** The request stays in the draft until it is answered, since only its answer may get lost. */
  async function create(request: CreateRequest): Promise<MyListing> {
    remember({ ...NOTHING_SENT, unansweredCreate: request });
    try {
      const created = await sendCreate(request);
      remember({ serverUlid: created.ulid, unansweredCreate: null });
      return created;
    } catch (failure) {
      if (hasRefused(failure)) remember({ unansweredCreate: null });
      throw failure;
    }
  }

  const { unansweredCreate } = storedDraft.get();
  // When this old request is refused, the draft is still sent: the seller may have corrected it since.
  if (unansweredCreate) await create(unansweredCreate).catch(nullIfRefused);

  let draft = storedDraft.get();
  const video = draft.videoUri ?? draft.videoUrl;
  const content = JSON.stringify([input, draft.photoUris, video]);

  const earlier = draft.serverUlid ? await fetchMyListing(draft.serverUlid).catch(nullIfGone) : null;
  const isUnderWay = earlier?.status === 'pending_review' || earlier?.status === 'published';
  if (isUnderWay && draft.sentForReview === content) return;

  let listing = isDraft(earlier) ? await updateMyListing(earlier.ulid, input).then(() => earlier, nullIfGone) : null;
  if (!listing) {
    listing = await create({ input, repeatKey: randomUuid() });
    draft = { ...draft, ...NOTHING_SENT };
  }

  await pushPhotos(listing, draft, remember, report);
  if (!video && draft.sentVideo) await deleteListingVideo(listing.ulid).catch(nullIfGone);
  else if (video !== draft.sentVideo || !listing.video) await pushVideo(listing.ulid, draft);
  remember({ sentVideo: video, sentForReview: content });
  await submitMyListing(listing.ulid);
}
