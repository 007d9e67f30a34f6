import * as SecureStore from 'expo-secure-store';

export interface SecureTextStore {
  get(name: string): Promise<string | null>;
  set(name: string, text: string): Promise<void>;
  remove(name: string): Promise<void>;
  /** False where a browser refused to keep an item: it is gone with the page. */
  outlastsPage(name: string): boolean;
}

export const secureStore: SecureTextStore = {
  get: (name) => SecureStore.getItemAsync(name),
  set: (name, text) => SecureStore.setItemAsync(name, text),
  remove: (name) => SecureStore.deleteItemAsync(name),
  outlastsPage: () => true,
};
