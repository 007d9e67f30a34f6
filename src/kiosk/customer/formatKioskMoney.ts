/*
 * Writes an amount as text in its board's currency, with wonText for won and Intl.NumberFormat
 * without decimals for the rest.
 */
import { wonText } from '@/core/values/money';

const WON = { code: 'KRW', locale: 'ko-KR', symbol: '원' };

const KIOSK_CURRENCY_FORMATS = [
  WON,
  { code: 'USD', locale: 'en-US', symbol: '$' },
  { code: 'JPY', locale: 'ja-JP', symbol: '¥' },
  { code: 'CNY', locale: 'zh-CN', symbol: '¥' },
];

/** A total in the currency of its board. Amounts are never converted. */
export function formatKioskMoney(amount: number, currency = 'KRW'): string {
  if (currency === 'KRW') return wonText(amount);
  // A code outside the list falls back to WON, so 'EUR' with 1000 is written as ₩1,000.
  const { code, locale, symbol } = KIOSK_CURRENCY_FORMATS.find((format) => format.code === currency) ?? WON;
  try {
    return new Intl.NumberFormat(locale, { style: 'currency', currency: code, maximumFractionDigits: 0 }).format(
      amount,
    );
  } catch {
    return `${amount}${symbol}`;
  }
}
