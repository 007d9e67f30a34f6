export type EntryListener = (key: string, text: string | null) => void;

/** Tells of key-value entries that another tab of the same browser has changed. A phone has no tabs. */
export const watchOtherTabs = (_listener: EntryListener) => () => {};
