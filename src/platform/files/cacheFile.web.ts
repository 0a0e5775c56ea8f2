import { randomUuid } from '../security/random.web';
import { fileBlob, writeBlob } from './files.web';
import { pickedFolders } from './pickedFolders.web';

const EXTENSIONS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'application/pdf': 'pdf',
  'audio/mp4': 'm4a',
  'audio/ogg': 'ogg',
  'audio/webm': 'webm',
};

/** Puts content into the cache folder under a name of its own, as a phone's camera or picker does. */
export async function storeInCache(content: Blob): Promise<string> {
  const uri = `${pickedFolders[0]}${randomUuid()}.${EXTENSIONS[content.type] ?? 'bin'}`;
  await writeBlob(uri, content);
  return uri;
}

/** The content behind an address, whether it is a file of the app or something that the browser can load. */
export async function loadBlob(uri: string, headers: Record<string, string> = {}): Promise<Blob> {
  if (uri.startsWith('file:')) return fileBlob(uri);
  const answer = await fetch(uri, { headers });
  if (!answer.ok) throw new Error(`${uri.slice(0, 200)} answered ${answer.status}`);
  return answer.blob();
}
