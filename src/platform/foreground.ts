import { AppState } from 'react-native';

/** Says whenever the app has come to the front or left it; in a browser its tab counts. */
export function watchForeground(listener: (inFront: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
