import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = { version: '1.0.0', applicationId: 'kr.quillora.app', developmentHost: null };
