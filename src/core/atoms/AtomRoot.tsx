import type { ReactNode } from 'react';

/** The atoms live outside of the drawn tree; this only marks where the app begins. */
export const AtomRoot = ({ children }: { children: ReactNode }) => children;

/** Stands in the tree for code that reads and writes atoms without a screen. */
export const AtomNexus = () => null;
