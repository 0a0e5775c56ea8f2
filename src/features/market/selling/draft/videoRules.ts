import type { PickedVideo } from '@/platform/pictures/pickedVideo';
import type { ListingVideoLink } from '../../sellerRecords';

const MAX_VIDEO_SECONDS = 300;
const MAX_VIDEO_MB = 200;
export const MAX_VIDEO_BYTES = MAX_VIDEO_MB * 1024 * 1024;

export const VIDEO_LINK_PATTERN = /^https?:\/\/(?:[a-z0-9-]+\.)*(youtube\.com|youtu\.be|vimeo\.com)\//i;

/** The link's host decides: a YouTube link may mention the other site further on. */
export const videoLinkOf = (url: string): ListingVideoLink => ({
  provider: VIDEO_LINK_PATTERN.exec(url)?.[1]?.toLowerCase() === 'vimeo.com' ? 'vimeo' : 'youtube',
  url,
});

export const secondsOf = ({ durationMs }: PickedVideo): number | null =>
  durationMs === null ? null : Math.round(durationMs / 1000);

/** The limit that a video is over, as the text that says so. */
export function videoLimitBroken(video: PickedVideo) {
  if ((secondsOf(video) ?? 0) > MAX_VIDEO_SECONDS)
    return { text: 'market.my.videoTooLong', max: MAX_VIDEO_SECONDS } as const;
  return (video.fileSize ?? 0) > MAX_VIDEO_BYTES
    ? ({ text: 'market.my.videoTooLarge', max: MAX_VIDEO_MB } as const)
    : null;
}
