import { createContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

/** How many times its own size a text grows at most, where the phone is set to large letters. */
export const LargestText = createContext(2);

const STEADY = 1.3;

/** For bars, chips and what else keeps its size: text in them grows a little, while all other text follows the phone. */
export const SteadyText = ({ children }: { children: ReactNode }) => (
  <LargestText value={STEADY}>{children}</LargestText>
);

/** How many times its own size such a text has by now, for what has to keep room for it. */
export const useSteadyScale = () => Math.min(useWindowDimensions().fontScale, STEADY);
