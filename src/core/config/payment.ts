import { API_URL } from './services';
import { WEB_DOMAIN } from './website';

const text = (value: string | undefined) => (value ?? '').trim();
const address = (value: string | undefined) => text(value).replace(/\/$/, '');

/** The page that runs the payment gateway's checkout. The service has one unless a build names another. */
export const CHECKOUT_PAGE = address(process.env.EXPO_PUBLIC_CHECKOUT_PAGE) || `${API_URL}/checkout`;

/** By this code the gateway knows who is paid. */
export const PAYMENT_MERCHANT_CODE = text(process.env.EXPO_PUBLIC_PAYMENT_MERCHANT_CODE);

/** Where the pages of a second gateway lie; empty until the service has one. */
export const SECOND_GATEWAY = address(process.env.EXPO_PUBLIC_SECOND_GATEWAY_URL);

/** The gateway asks for a buyer's address, and some members have none. */
export const NO_REPLY_MAIL = text(process.env.EXPO_PUBLIC_NO_REPLY_MAIL) || `no-reply@${WEB_DOMAIN}`;
