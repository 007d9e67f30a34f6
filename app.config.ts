import type { ExpoConfig } from 'expo/config';

const packageId = process.env.QUILLORA_PACKAGE_ID || 'kr.quillora.app';

/** The `extra` values are read at run time; everything in src/core/config/build.ts is fixed when the app is built. */
const config: ExpoConfig = {
  name: '퀼로라',
  slug: 'quillora',
  version: '1.0.0',
  scheme: 'quillora',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: packageId,
    adaptiveIcon: { foregroundImage: './src/assets/icon.png', backgroundColor: '#ef4388' },
  },
  web: { bundler: 'metro', output: 'single', lang: 'ko' },
  plugins: [
    ['expo-splash-screen', { image: './src/assets/icon.png', backgroundColor: '#ef4388', imageWidth: 160 }],
    'expo-secure-store',
    'expo-sqlite',
    'expo-location',
    'expo-notifications',
    'expo-image-picker',
    'expo-local-authentication',
    'expo-tracking-transparency',
    '@maplibre/maplibre-react-native',
  ],
  experiments: { reactCompiler: true },
  extra: {
    UI_RENEWAL_V1: true,
    INFO_HUB_ENABLED: true,
    KAKAO_NATIVE_APP_KEY: process.env.QUILLORA_KAKAO_NATIVE_APP_KEY ?? '',
  },
};

export default config;
