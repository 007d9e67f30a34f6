import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = { version: null, applicationId: null, developmentHost: null };
