import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = { version: null, versionCode: null, applicationId: null, developmentHost: null };
