import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/** For the cursor in a field, the handles around marked text and the dialogs of Android itself: all green otherwise. */
export const tintAndroid: ConfigPlugin<string> = (config, colour) =>
  withAndroidStyles(config, (project) => {
    project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: colour,
    });
    return project;
  });
