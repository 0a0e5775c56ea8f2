import { setListingVideoLink, uploadListingVideo } from '../../sellerApi';
import type { ListingDraft } from '../draft/listingDraft';
import { videoLinkOf } from '../draft/videoRules';

/** Sends the draft's video, a file or a link, if it has one. */
export async function pushVideo(
  ulid: string,
  { videoUri, videoUrl, videoDurationSeconds }: ListingDraft,
): Promise<void> {
  if (videoUri) {
    await uploadListingVideo(ulid, { uri: videoUri, name: 'video.mp4', mimeType: 'video/mp4' }, videoDurationSeconds);
  } else if (videoUrl) {
    await setListingVideoLink(ulid, videoLinkOf(videoUrl));
  }
}
