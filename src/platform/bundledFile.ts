import { Asset } from 'expo-asset';

/** Where a picture of the app's own can be read as a file; `picture` is what `require` answers for it. */
export async function bundledFile(picture: number): Promise<string> {
  const { localUri } = await Asset.fromModule(picture).downloadAsync();
  if (!localUri) throw new Error('LOCAL_ASSET_UNAVAILABLE');
  return localUri;
}
