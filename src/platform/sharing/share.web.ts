import { fileBlob } from '../files/files.web';
import { simulator } from '../simulator.web';

export async function shareText(text: string, _title?: string): Promise<boolean> {
  simulator.sharedTexts.push(text);
  return true;
}

/** The browser's way to hand a file over is to download it. */
export async function shareFile(uri: string, { mimeType }: { mimeType: string; title?: string }): Promise<void> {
  const content = await fileBlob(uri);
  simulator.sharedFiles.push({ uri, mimeType });
  const address = URL.createObjectURL(new Blob([content], { type: mimeType }));
  const link = document.createElement('a');
  link.href = address;
  link.download = uri.slice(uri.lastIndexOf('/') + 1);
  link.click();
  // The download has its own hold on the content once it has begun.
  setTimeout(() => URL.revokeObjectURL(address), 10_000);
}

export const canShareFiles = async (): Promise<boolean> => true;
