import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The end of a page that scrolls beneath the phone's own bar, which would lie over the last line. */
export const BarRoom = () => <View style={{ height: useSafeAreaInsets().bottom }} />;
