/** Lists number their events, routes and links carry the number as text. */
export type EventId = number | string;
