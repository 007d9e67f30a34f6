import { useWindowDimensions } from 'react-native';

const ROOMY_HEIGHT = 800;

/** Whether the fields of a step need the room that fixed bars would take. */
export const useIsLowScreen = (): boolean => useWindowDimensions().height < ROOMY_HEIGHT;
