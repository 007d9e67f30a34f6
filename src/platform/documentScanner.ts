import { type TurboModule, TurboModuleRegistry } from 'react-native';

/** Lets the member photograph one sheet, whose edges it finds and straightens. Null when they go back without one. */
export type DocumentScanner = () => Promise<string | null>;

interface NativeScanner extends TurboModule {
  scanDocument(options: {
    maxNumDocuments: number;
    croppedImageQuality: number;
    responseType: 'imageFilePath';
  }): Promise<{ status?: string; scannedImages?: string[] }>;
}

// The package's own entry fails to load where its native half isn't built in.
const scanner = TurboModuleRegistry.get<NativeScanner>('DocumentScanner');

/** Null where the phone has none. */
export const scanDocument: DocumentScanner | null = scanner
  ? async () => {
      const options = { maxNumDocuments: 1, croppedImageQuality: 100, responseType: 'imageFilePath' } as const;
      const { status, scannedImages = [] } = await scanner.scanDocument(options);
      const path = scannedImages[0]?.trim();
      if (status === 'cancel' || !path) return null;
      return path.startsWith('/') ? `file://${path}` : path;
    }
  : null;
