import { AppState } from 'react-native';

/** Whether the member has the app in front of them; in a browser, its tab. */
export const isInFront = (): boolean => AppState.currentState === 'active';

/** Says whenever the app has come to the front or left it. */
export function watchForeground(listener: (inFront: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
