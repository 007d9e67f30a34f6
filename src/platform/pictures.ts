import * as ImagePicker from 'expo-image-picker';
import { answerTo } from './question';

export interface Picture {
  uri: string;
  width?: number;
  height?: number;
  fileName?: string;
  mimeType?: string;
  /** In bytes. */
  fileSize?: number;
}

export type PictureSource = 'library' | 'camera';

export interface PickOptions {
  /** How many the library lets the member pick; one unless said otherwise. Browsers know no limit. */
  limit?: number;
  /** Lets the member cut the picture to this shape, width by height, or freely. Browsers offer no such step. */
  crop?: [width: number, height: number] | 'free';
  /** Offers the videos of the library as well. */
  videos?: boolean;
}

export interface Pictures {
  /** Asks the member first where the phone wants that. */
  mayUse(source: PictureSource): Promise<boolean>;
  /** No pictures when the member goes back without one. */
  pick(source: PictureSource, options?: PickOptions): Promise<Picture[]>;
  /** What was picked last if the phone closed the app meanwhile, as Android does when the camera needs its memory. */
  leftOver(): Promise<Picture[]>;
}

const picturesIn = (assets: ImagePicker.ImagePickerAsset[] | null): Picture[] =>
  (assets ?? []).map(({ uri, width, height, fileName, mimeType, fileSize }) => ({
    uri,
    width: width || undefined,
    height: height || undefined,
    fileName: fileName ?? undefined,
    mimeType,
    fileSize,
  }));

export const pictures: Pictures = {
  async mayUse(source) {
    const answer =
      source === 'camera'
        ? await answerTo(ImagePicker.requestCameraPermissionsAsync())
        : await answerTo(ImagePicker.requestMediaLibraryPermissionsAsync());
    return answer.granted;
  },
  async pick(source, { limit = 1, crop, videos = false } = {}) {
    if (limit < 1) return [];
    const open = source === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
    const { assets } = await open({
      mediaTypes: videos ? ['images', 'videos'] : ['images'],
      allowsMultipleSelection: source === 'library' && limit > 1,
      selectionLimit: limit,
      allowsEditing: crop !== undefined,
      aspect: crop === 'free' ? undefined : crop,
      // Any less, and the picker reads a photo whole, which takes 800 MB for the largest.
      quality: 1,
    });
    return picturesIn(assets);
  },
  async leftOver() {
    const left = await ImagePicker.getPendingResultAsync();
    return left && 'assets' in left ? picturesIn(left.assets) : [];
  },
};
