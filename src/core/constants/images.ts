import type { ImageRequireSource } from 'react-native';

interface TickBox {
  unCheck: ImageRequireSource;
  check: ImageRequireSource;
}

/** The tick box of an agreement, empty and ticked. */
export const isCheckImageSource: TickBox = {
  unCheck: require('@/assets/unCheck.png'),
  check: require('@/assets/check.png'),
};
