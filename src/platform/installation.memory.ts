export const installationId = async (): Promise<string | null> => 'phone-in-memory';
