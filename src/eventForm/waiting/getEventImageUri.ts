import { normalizeEventImageEntry } from '../mediaItem';

export const getEventImageUri = (value: unknown): string => normalizeEventImageEntry(value)?.uri ?? '';
