import { createContext, useContext } from 'react';
import type { Animated } from 'react-native';

/** How far the reward-market list is scrolled, for what shrinks along with it; null outside the tab. */
export const RewardMarketListScrollContext = createContext<Animated.Value | null>(null);

export const useRewardMarketListScrollY = () => useContext(RewardMarketListScrollContext);
