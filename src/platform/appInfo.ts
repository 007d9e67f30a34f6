import * as Application from 'expo-application';
import Constants from 'expo-constants';

export interface AppInfo {
  /** Such as "1.4.2": on a phone the installed version as the store knows it, in a browser that of the build. */
  version: string | null;
  /** Android's own count of versions; null in a browser. */
  versionCode: string | null;
  applicationId: string | null;
  /** The machine that serves the code while developing. */
  developmentHost: string | null;
}

export const appInfo: AppInfo = {
  version: Application.nativeApplicationVersion,
  versionCode: Application.nativeBuildVersion,
  applicationId: Application.applicationId,
  developmentHost: Constants.expoConfig?.hostUri ?? null,
};
