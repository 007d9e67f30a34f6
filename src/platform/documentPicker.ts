import { File } from 'expo-file-system';

export interface PickedDocument {
  uri: string;
  /** In bytes; some places that keep documents don't tell. */
  size?: number;
}

export interface DocumentPicker {
  /** Null when the member goes back without one. */
  pick(mimeType: string): Promise<PickedDocument | null>;
}

export const documentPicker: DocumentPicker = {
  async pick(mimeType) {
    const { result } = await File.pickFileAsync({ mimeTypes: [mimeType] });
    return result && { uri: result.uri, size: result.size || undefined };
  },
};
