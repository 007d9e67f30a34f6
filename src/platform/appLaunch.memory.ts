export const appLaunch: { id?: string; version?: string; deviceName?: string } = { id: 'launch-in-memory' };
