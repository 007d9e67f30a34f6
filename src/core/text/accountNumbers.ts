/** What of a bank account is enough to know it again. A server may have hidden the other digits already. */
export const endOfAccount = (number: string): string => number && `···· ${number.replace(/\D/g, '').slice(-4)}`;
