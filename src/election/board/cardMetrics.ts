/** What the board's cards and the sections of a candidate's page share. */
export const ELECTION_CARD_METRICS = {
  pad: 14,
  radius: 12,
  bg: '#FFFFFF',
  border: '#E5E7EB',
  shadow: '0 2px 4px rgba(0,0,0,0.06)',
  /** The side of a card's photo. */
  imgSize: 72,
} as const;
