/** The app's name in Android and in its store. */
export const PACKAGE_ID = process.env.EXPO_PUBLIC_PACKAGE_ID || 'kr.quillora.app';
