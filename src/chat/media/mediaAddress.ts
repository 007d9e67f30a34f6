import { S3_URL_INCHAT_IMAGE } from '@/core/config/services';

/** A photo or video lies under the id of its message. */
export const photoAddress = (chatId: string): string => S3_URL_INCHAT_IMAGE + chatId;
export const thumbnailAddress = (chatId: string): string => `${S3_URL_INCHAT_IMAGE}${chatId}_thumb`;
export const videoAddress = (chatId: string): string => `${S3_URL_INCHAT_IMAGE}${chatId}.mp4`;
