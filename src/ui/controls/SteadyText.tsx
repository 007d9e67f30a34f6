import { createContext, type ReactNode } from 'react';

/** How many times its own size a text grows at most, where the phone is set to large letters. */
export const LargestText = createContext(2);

/** For bars, chips and what else keeps its size: text in them grows a little, while all other text follows the phone. */
export const SteadyText = ({ children }: { children: ReactNode }) => <LargestText value={1.3}>{children}</LargestText>;
