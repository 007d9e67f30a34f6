export const normalizeApiPath = (path: string): string => path.replace(/^\/+|\/+$/g, '');
