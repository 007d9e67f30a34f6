import type { Accuracy, LocationPermission, LocationService, Position } from './location';

/** What the phone in memory answers. A fix of 'never' keeps its caller waiting. */
export const phone = {
  permission: 'granted' as LocationPermission['status'],
  /** What the member says when asked. */
  reply: 'granted' as LocationPermission['status'],
  isOff: false,
  lastFix: null as { position: Position; ageMs: number } | null,
  fixes: {} as Partial<Record<Accuracy, Position | 'never'>>,
  /** What was asked of the phone, in order. */
  asked: [] as string[],
};

export const locationService: LocationService = {
  permission: async () => ({ status: phone.permission }),
  async requestPermission() {
    phone.asked.push('permission');
    phone.permission = phone.reply;
    return { status: phone.permission };
  },
  async switchOn() {
    if (phone.isOff) phone.asked.push('switchOn');
  },
  lastKnown: async (maxAgeMs) => (phone.lastFix && phone.lastFix.ageMs <= maxAgeMs ? phone.lastFix.position : null),
  current(accuracy) {
    phone.asked.push(accuracy);
    const fix = phone.fixes[accuracy];
    if (fix === 'never') return new Promise(() => {});
    return fix ? Promise.resolve(fix) : Promise.reject(new Error('no signal'));
  },
};
