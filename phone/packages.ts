// Loaded before each file of roads: what the preset replaced or doesn't know.
import { Dimensions } from 'react-native';

const { ownNetwork } = globalThis as unknown as { ownNetwork: object };
for (const [name, value] of Object.entries(ownNetwork)) {
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}

/** Answers everything a package may be asked for. */
const mockPackage = (answer: (name: string) => unknown) =>
  new Proxy({ __esModule: true } as Record<string, unknown>, {
    get(made, name: string) {
      made[name] ??= answer(name);
      return made[name];
    },
  });

// A real phone, whose member has allowed notifications and gets none.
jest.mock('expo-device', () => ({ ...jest.requireActual('expo-device'), isDevice: true }));
jest.mock('expo-notifications', () =>
  mockPackage((name) => {
    if (/^add.*Listener$/.test(name)) return () => ({ remove() {} });
    if (name === 'getLastNotificationResponse') return () => null;
    return async () => ({ status: 'granted', granted: true, data: 'push-address' });
  }),
);

// Pictures arrive at once.
jest.mock('expo-image', () => {
  const { createElement, useEffect } = jest.requireActual('react');
  const loaded = { source: { width: 1600, height: 900 } };
  const Image = ({ onLoad, ...props }: { onLoad?: (event: typeof loaded) => void; source?: unknown }) => {
    useEffect(() => onLoad?.(loaded), [JSON.stringify(props.source)]);
    return createElement('Image', props);
  };
  return { Image };
});

jest.mock('@maplibre/maplibre-react-native', () => mockPackage(() => () => null));
// A page that stays empty; a road says what it reports and where it goes.
jest.mock('react-native-webview', () => {
  const { createElement } = jest.requireActual('react');
  return { WebView: (props: object) => createElement('WebView', { ...props, testID: 'page' }) };
});
// What lies over a screen has lists of its own, which the preset's layers don't see to.
jest.mock('@/platform/ownLists', () => ({
  OwnLists: jest.requireActual('@react-native/virtualized-lists').default.VirtualizedListContextResetter,
}));
jest.mock('@/platform/installedConfig', () => ({ installedConfig: require('../app.config').default }));

// The phone's own bars lie over the app's edges: the clock above, three buttons below.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 360, height: 740 },
    insets: { top: 32, right: 0, bottom: 48, left: 0 },
  },
}));

const window = { width: 360, height: 740, scale: 3, fontScale: 1 };
Dimensions.set({ window, screen: window });
