import { Asset } from 'expo-asset';

/** Where a picture of the app's own can be read as a file; `picture` is what `require` answers for it. */
export async function bundledFile(picture: number): Promise<string> {
  const { name, type, hash, uri } = Asset.fromModule(picture);
  // An installed app holds its pictures as resources. The asset above takes their names for files, and copies none.
  const { localUri } = await new Asset({ name, type, hash, uri }).downloadAsync();
  if (!localUri) throw new Error('LOCAL_ASSET_UNAVAILABLE');
  return localUri;
}
