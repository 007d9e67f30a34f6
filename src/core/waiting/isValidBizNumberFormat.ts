import { normalizeBusinessNumberDigits } from '../text/businessNumber';

export const isValidBizNumberFormat = (value: unknown): boolean => normalizeBusinessNumberDigits(value) !== '';
