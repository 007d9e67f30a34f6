/** By such an id the server's log tells registrations apart, and what was asked while they were written. */
export const newTraceId = (): string => `evt_${Date.now()}_${Math.random().toString(36).slice(2, 8)}`;
