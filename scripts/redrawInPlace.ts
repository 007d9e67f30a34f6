import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Another size of the writing or another language would close the page that the member is on. The app follows both by
 * itself; Android tells of a language together with the way that it runs. The app doesn't follow another display size:
 * drawn icons keep the one that they were made for.
 */
const FOLLOWED = ['fontScale', 'locale', 'layoutDirection'];

export const redrawInPlace: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...known, ...FOLLOWED])].join('|');
    return project;
  });
