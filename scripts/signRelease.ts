import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Read when the app is built, so that no password ever stands in the project. */
const KEY = `
        release {
            if (System.getenv('QUILLORA_KEYSTORE')) {
                storeFile file(System.getenv('QUILLORA_KEYSTORE'))
                storePassword System.getenv('QUILLORA_KEYSTORE_PASSWORD')
                keyAlias System.getenv('QUILLORA_KEY_ALIAS')
                keyPassword System.getenv('QUILLORA_KEYSTORE_PASSWORD')
            }
        }`;
const CHOICE = "if (System.getenv('QUILLORA_KEYSTORE')) signingConfig signingConfigs.release";

const BLOCK = 'signingConfigs {';
const PUBLIC_KEY = /(release \{[^}]*?)signingConfig signingConfigs\.debug/;

/** Android's template signs releases with a key that everybody has: anybody could update such an app with their own. */
export const signRelease: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(BLOCK) || !PUBLIC_KEY.test(contents)) {
      throw new Error('The Android project names its signing keys in another way than before.');
    }
    project.modResults.contents = contents.replace(PUBLIC_KEY, `$1${CHOICE}`).replace(BLOCK, BLOCK + KEY);
    return project;
  });
