/** Sent through React Native's `DeviceEventEmitter`: opens the start guide over Home again. */
export const OPEN_START_GUIDE = 'quillora:open-start-guide';
