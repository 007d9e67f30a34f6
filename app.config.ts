import type { ExpoConfig } from 'expo/config';
import { WarningAggregator, withDangerousMod } from 'expo/config-plugins';
import { followNewestLink } from './scripts/newestLink.ts';
import { redrawInPlace } from './scripts/redrawInPlace.ts';
import { lacksOfRelease, missingPictures, missingServers, standInsIn } from './scripts/serviceSettings.ts';
import { signRelease } from './scripts/signRelease.ts';
import { startAtOnce } from './scripts/startAtOnce.ts';
import { tintAndroid } from './scripts/tintAndroid.ts';

const packageId = process.env.EXPO_PUBLIC_PACKAGE_ID || 'kr.quillora.app';
const kakaoKey = process.env.QUILLORA_KAKAO_NATIVE_APP_KEY ?? '';
const pushFile = process.env.QUILLORA_GOOGLE_SERVICES_FILE;

const pink = '#ef4388';

const noto = 'node_modules/@expo-google-fonts/noto-sans-kr';
const bold = `${noto}/700Bold/NotoSansKR_700Bold.ttf`;

/** Each weight is 6 MB: the heavier ones share the bold file, which also keeps Android from smearing it. */
const koreanFont = {
  fontFamily: 'Noto Sans KR',
  fontDefinitions: [
    { path: `${noto}/400Regular/NotoSansKR_400Regular.ttf`, weight: 400 },
    { path: `${noto}/500Medium/NotoSansKR_500Medium.ttf`, weight: 500 },
    { path: bold, weight: 700 },
    { path: bold, weight: 900 },
  ],
};

/** Android tells only of these whether an app for them is installed. */
const outsideApps = ['tel', 'nmap', 'kakaomap', 'tmap', 'google.navigation', 'geo'].map((scheme) => ({
  action: 'VIEW',
  data: { scheme },
}));

const webDomain = process.env.EXPO_PUBLIC_WEB_DOMAIN || 'quillora.example';
const eventHost = process.env.EXPO_PUBLIC_EVENT_HOST || webDomain;
/** Android asks every host that is named here whether it knows the app. */
const linkHosts = [webDomain, `*.${webDomain}`, ...(`.${eventHost}`.endsWith(`.${webDomain}`) ? [] : [eventHost])];

/** The pages of the web site that have their like in the app; all others stay in the browser. */
const pageLinks = {
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: [
    ...linkHosts.map((host) => ({ scheme: 'https', host })),
    ...['/open/login', '/PhoneSignUp', '/signup-complete', '/Home', '/EventAdd', '/event'].map((pathPrefix) => ({
      pathPrefix,
    })),
    { path: '/ai' },
  ],
};

/** Android takes the app's scheme in capitals for another one. */
const capitalLinks = { action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], data: { scheme: 'QUILLORA' } };

/** The `extra` values are read at run time; everything in src/core/config/build.ts is fixed when the app is built. */
const config: ExpoConfig = {
  name: '퀼로라',
  slug: 'quillora',
  version: process.env.QUILLORA_VERSION || '1.0.0',
  // A login at Kakao comes back by a link of the second scheme.
  scheme: ['quillora', ...(kakaoKey ? [`kakao${kakaoKey}`] : [])],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: packageId,
    versionCode: Number(process.env.QUILLORA_VERSION_CODE) || 1,
    googleServicesFile: pushFile,
    adaptiveIcon: { foregroundImage: './src/assets/iconForeground.png', backgroundColor: pink },
    intentFilters: [pageLinks, capitalLinks],
    permissions: ['android.permission.READ_CONTACTS'],
    // Packages ask for these, but nothing here draws over other apps, changes the address book or looks through photos.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_CONTACTS',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  web: { bundler: 'metro', output: 'single', lang: 'ko' },
  plugins: [
    ['expo-splash-screen', { image: './src/assets/splash.png', backgroundColor: pink, imageWidth: 120 }],
    ['expo-font', { android: { fonts: [koreanFont] } }],
    'expo-secure-store',
    'expo-sqlite',
    'expo-location',
    // Android draws only the outline of this icon, in the colour.
    ['expo-notifications', { icon: './src/assets/splash.png', color: pink }],
    'expo-image-picker',
    ['expo-audio', { enableBackgroundPlayback: false }],
    ['expo-media-library', { granularPermissions: [] }],
    'expo-local-authentication',
    'expo-tracking-transparency',
    '@maplibre/maplibre-react-native',
    ['expo-build-properties', { android: { manifestQueries: { intent: outsideApps } } }],
  ],
  experiments: {
    reactCompiler: true,
    // Otherwise the web client loads whatever any two screens share before it shows the first one.
    chunking: { mode: 'granular' },
  },
  extra: {
    UI_RENEWAL_V1: process.env.UI_RENEWAL_V1 !== 'false',
    INFO_HUB_ENABLED: process.env.INFO_HUB_ENABLED !== 'false',
    ELECTION_TAB_ENABLED: process.env.ELECTION_TAB_ENABLED === 'true',
    KAKAO_NATIVE_APP_KEY: kakaoKey,
  },
};

/** Said while the Android project is written: the app itself would only stay silent. */
const tellWhatLacks = (built: ExpoConfig) =>
  withDangerousMod(built, [
    'android',
    (project) => {
      const tell = (about: string, lack: string) => WarningAggregator.addWarningAndroid(about, lack);
      const unreached = missingServers(process.env);
      const madeUp = standInsIn(process.env);
      const unseen = missingPictures(process.env);
      if (unreached.length > 0)
        tell('servers', `nobody can log in or chat until these are set: ${unreached.join(', ')}`);
      for (const [setting, lack] of lacksOfRelease(process.env)) tell(setting, `not set: ${lack}`);
      if (madeUp.length > 0) tell('service', `made up, until a setting says it: ${madeUp.join(', ')}`);
      if (unseen.length > 0) tell('pictures', `not shown, until a setting says where they lie: ${unseen.join(', ')}`);
      return project;
    },
  ]);

const android = [followNewestLink, redrawInPlace, signRelease, startAtOnce].reduce(
  (built, write) => write(built) as ExpoConfig,
  tintAndroid(config, pink) as ExpoConfig,
);

export default tellWhatLacks(android);
