import { useWindowDimensions } from 'react-native';

/** Higher than most phones and laptops: beside an open preview a step needs as much again. */
const ROOMY_HEIGHT = 960;

/** Whether the fields of a step need the room that fixed bars would take. */
export const useIsLowScreen = (): boolean => useWindowDimensions().height < ROOMY_HEIGHT;
