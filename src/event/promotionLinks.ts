import { isEmptyString } from '@/core/values/read';

export type Link = string | null | undefined;

export const isExistLink = (...links: Link[]): boolean => links.some((link) => !isEmptyString(link));
