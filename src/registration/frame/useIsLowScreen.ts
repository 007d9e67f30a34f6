import { useWindowDimensions } from 'react-native';

/** With the preview open above the footer, a lower window leaves a step's fields hardly any room. */
const ROOMY_HEIGHT = 960;

/** Whether the preview above the footer has to be folded, so that the fields of a step stay in sight. */
export const useIsLowScreen = (): boolean => useWindowDimensions().height < ROOMY_HEIGHT;
