import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { ScanDocumentOptions, ScanDocumentResponse } from 'react-native-document-scanner-plugin';
import { fromOtherApp } from '../device/otherApp';

type ScanOutcome = { status: 'scanned'; uris: string[] } | { status: 'cancelled' | 'unavailable' };

interface Scanner extends TurboModule {
  scanDocument(options: ScanDocumentOptions): Promise<ScanDocumentResponse>;
}

const withScheme = (path: string) => (/^[a-z]+:\/\//i.test(path) ? path : `file://${path}`);

/** Never rejects: a scanner that fails counts as none, so that the caller can turn to the camera. */
export async function scanPages(max?: number): Promise<ScanOutcome> {
  try {
    // Asked for here because the package's own module stops the app when the scanner is missing.
    const scanner = TurboModuleRegistry.get<Scanner>('DocumentScanner');
    if (!scanner) return { status: 'unavailable' };
    const { status, scannedImages = [] } = await fromOtherApp(() =>
      scanner.scanDocument({ croppedImageQuality: 100, ...(max === undefined ? {} : { maxNumDocuments: max }) }),
    );
    if (status === 'cancel' || scannedImages.length === 0) return { status: 'cancelled' };
    return { status: 'scanned', uris: scannedImages.map(withScheme) };
  } catch {
    return { status: 'unavailable' };
  }
}
