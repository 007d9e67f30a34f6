/** Whether the page comes from the machine that shows it: only there something may stand in for a real service. */
export const isThisMachine = /^(localhost|127\.0\.0\.1)$/.test(globalThis.location?.hostname ?? '');
