import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const WAIT = 'EX_UPDATES_ANDROID_DELAY_LOAD_APP';

/**
 * The start would wait for an updater that has nothing to do here, and what Android hands over meanwhile is lost: a tapped
 * push opened Home, and not its event.
 */
export const startAtOnce: ConfigPlugin = (config) =>
  withGradleProperties(config, (project) => {
    const others = project.modResults.filter((line) => line.type !== 'property' || line.key !== WAIT);
    project.modResults = [...others, { type: 'property', key: WAIT, value: 'false' }];
    return project;
  });
