import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';
import { fromOtherApp, visitOtherApp } from '../device/otherApp';
import { fileAddress } from '../files/phoneFile';

/** Opens the system's share sheet on a text and resolves when the user is back; false when it did not open. */
export async function shareText(text: string, title?: string): Promise<boolean> {
  const content = title === undefined ? { message: text } : { message: text, title };
  try {
    await visitOtherApp(() => Share.share(content, title === undefined ? {} : { dialogTitle: title }));
    return true;
  } catch {
    return false;
  }
}

/** Opens the share sheet on a file of the app and resolves when the user is back, whatever was chosen. */
export function shareFile(uri: string, { mimeType, title }: { mimeType: string; title?: string }): Promise<void> {
  return fromOtherApp(() =>
    Sharing.shareAsync(fileAddress(uri), {
      mimeType,
      ...(mimeType === 'application/pdf' ? { UTI: 'com.adobe.pdf' } : {}),
      ...(title === undefined ? {} : { dialogTitle: title }),
    }),
  );
}

export const canShareFiles = (): Promise<boolean> => Sharing.isAvailableAsync();
