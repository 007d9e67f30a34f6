/** Otherwise a list that covers another one takes itself for a part of it: it neither scrolls nor saves any rows. */
// @ts-expect-error: this part of the package has no types.
export { VirtualizedListContextResetter as OwnLists } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';
