import { runtime } from '@/platform/runtime';
import { PACKAGE_ID } from './packageId';
import { STAND_INS } from './standIns';

const builtIn = process.env.EXPO_PUBLIC_WEB_DOMAIN || STAND_INS.WEB_DOMAIN;

/** A build for "same-origin" is the product's web site itself, whatever address serves it. */
const page = builtIn === 'same-origin' && runtime.pageUrl ? new URL(runtime.pageUrl) : null;

/** The product's web site lives here and on every sub-domain. */
export const WEB_DOMAIN = page?.hostname ?? builtIn;

/** The pages of events lie here, which need not be beneath the web site. */
export const EVENT_HOST = page?.hostname ?? (process.env.EXPO_PUBLIC_EVENT_HOST || `event.${WEB_DOMAIN}`);

/** The public page of an event, without the event. */
export const WEB_EVENT_BASE = `${page?.origin ?? `https://${EVENT_HOST}`}/event`;

export const QUILLORA_PUBLIC_HOME = page ? `${page.origin}/` : `https://${WEB_DOMAIN}/`;

/** Where somebody starts who has no app yet. */
export const QUILLORA_INSTALL_ENTRY = `${QUILLORA_PUBLIC_HOME}download/`;

export const QUILLORA_PLAY_URL = `https://play.google.com/store/apps/details?id=${PACKAGE_ID}`;
