/** What follows an address that ends in "/" without a blank. */
const PARTICLE = /(?:에서|에|으로|로|은|는|이|가|을|를|와|과|랑|도|의)(?:\s|$)/;

/**
 * An address as people write it into a text. It ends before the full stop or bracket that closes their sentence, and
 * before the particle of "a.kr에서"; a part that begins with Korean, as in "/w/정자역", belongs to it.
 */
export const WEB_ADDRESS = new RegExp(
  `((?:https?://|www\\.)(?:[^\\s<>"'가-힣]|(?<=[/=])(?!${PARTICLE.source})[가-힣][^\\s<>"'/=]*)+(?<![.,!?)\\]}]))`,
  'i',
);
