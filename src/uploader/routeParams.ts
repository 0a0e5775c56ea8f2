import { DOCUMENT_TYPES, PHOTO_STAGES } from '@/media/documentTypes';

/** How load screens open the uploader, at "/upload". */
export type UploadRouteParams = {
  /** The load, or the leg of a trip. */
  loadUlid: string;
  loadNumber?: string;
  defaultType?: string;
  /** "1" leaves no choice of the type. */
  lockType?: string;
  photoStage?: string;
  title?: string;
  stopSequence?: string;
  /** "1" opens the scanner or camera, the photo library or the file picker on arrival: the first of them that is set. */
  autoCapture?: string;
  autoLibrary?: string;
  autoFile?: string;
};

export type AutoLaunch = 'camera' | 'library' | 'file';

type GivenParams = { [Name in keyof UploadRouteParams]?: string | string[] };

/** What the parameters say. They may come from a link that anybody wrote, also with one of them twice. */
export function readUploadParams(given: GivenParams) {
  const read = (name: keyof UploadRouteParams) => [given[name]].flat()[0] ?? '';
  const type = DOCUMENT_TYPES.find((known) => known === read('defaultType')) ?? null;
  const photoStage = PHOTO_STAGES.find((known) => known === read('photoStage'));
  const title = read('title');
  const stopSequence = read('stopSequence');
  const isLocked = read('lockType') === '1';
  return {
    loadUlid: read('loadUlid'),
    loadNumber: read('loadNumber') || null,
    lockedType: isLocked ? type : null,
    suggestedType: isLocked ? null : type,
    ...(photoStage && { photoStage }),
    ...(title && { title }),
    ...(/^\d+$/.test(stopSequence) && { stopSequence: Number(stopSequence) }),
    autoLaunch: LAUNCHES.find(([name]) => read(name) === '1')?.[1] ?? null,
  };
}

const LAUNCHES: [keyof UploadRouteParams, AutoLaunch][] = [
  ['autoCapture', 'camera'],
  ['autoLibrary', 'library'],
  ['autoFile', 'file'],
];
