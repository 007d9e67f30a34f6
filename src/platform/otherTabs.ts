export type EntryListener = (key: string, text: string | null) => void;

/** Tells of key-value entries that another tab of the same browser has changed. A phone has no tabs. */
export const watchOtherTabs = (_listener: EntryListener) => () => {};

/** Does a piece of work while no other tab of the browser does any of the same name. */
export const lockAcrossTabs = <T>(_name: string, work: () => Promise<T>): Promise<T> => work();

/** Leaves a word for the tabs that follow in a lock. What lies in the plain storage may reach them only later. */
export const leaveNote = async (_name: string, _text: string): Promise<void> => {};

export const dropNote = async (_name: string): Promise<void> => {};

export const readNote = async (_name: string): Promise<string | null> => null;

/** Tells all other tabs that something has happened, also where the browser's storage is full or closed. */
export const callOtherTabs = (_news: string) => {};

export const hearOtherTabs = (_news: string, _listener: () => void) => () => {};
