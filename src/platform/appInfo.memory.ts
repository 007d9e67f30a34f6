import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = {
  version: '1.0.0',
  versionCode: '1',
  applicationId: 'kr.quillora.app',
  developmentHost: null,
};
