import { cacheFolder } from '../files/files';
import { randomUuid } from '../security/random';

/** A copy in the cache folder, which the caller deletes when it has no more use for it. */
export type PickedVideo = { uri: string; durationMs: number | null; fileSize: number | null };

/** The phone uploads a file under the name that it is kept by, so each video gets a folder of its own. */
export const newVideoAddress = (): string => `${cacheFolder}videos/${randomUuid()}/video.mp4`;
