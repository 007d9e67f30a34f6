import { Directory, File, Paths } from 'expo-file-system';
import { Album, Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import { answerTo } from './question';

export interface PhotoAlbum {
  /** Asks the member first where the phone wants that. */
  mayAdd(): Promise<boolean>;
  /** Puts a photo among those that the member has on this device. */
  add(name: string, photo: ArrayBuffer): Promise<void>;
}

const ALBUM = 'MirvoTest';

/** Android 10: every later one lets an app add photos without any right, and shows it none of the others. */
const LAST_THAT_ASKS = 29;

export const photoAlbum: PhotoAlbum = {
  mayAdd: async () =>
    Number(Platform.Version) > LAST_THAT_ASKS || (await answerTo(requestPermissionsAsync(true))).granted,
  async add(name, photo) {
    const folder = new Directory(Paths.document, 'MirvoMessenger');
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(folder, name);
    try {
      await file.write(new Uint8Array(photo));
      const album = await Album.get(ALBUM);
      await (album ? Asset.create(file.uri, album) : Album.create(ALBUM, [file.uri]));
    } finally {
      if (file.exists) file.delete();
    }
  },
};
