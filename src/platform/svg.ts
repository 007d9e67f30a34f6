/** The shapes that the app's drawings are made of. */
export { Circle, default, Ellipse, G, Path, Rect } from 'react-native-svg';
