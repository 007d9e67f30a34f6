/*
 * Draws a smiling face above rounded shoulders, in a size set by the box around it.
 */
import Svg, { Circle, Ellipse, Path, Rect } from '@/platform/svg';

/** Stands for a member without a photo. */
export function Person() {
  // Slicing fills the box and crops around the centre: in one twice as wide as high, y 21 to 63
  // stays visible, which still holds the eyes and mouth.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 84 84" preserveAspectRatio="xMidYMid slice" aria-hidden>
      <Rect width={84} height={84} fill="#FFE1EE" />
      <Ellipse cx={42} cy={83} rx={29} ry={26} fill="#FF8FBE" />
      <Circle cx={42} cy={36} r={17} fill="#FFFFFF" />
      <Circle cx={36} cy={35} r={2} fill="#E0457F" />
      <Circle cx={48} cy={35} r={2} fill="#E0457F" />
      <Path d="M36.5 41.5a6.5 5.5 0 0 0 11 0" stroke="#E0457F" strokeWidth={2.2} strokeLinecap="round" fill="none" />
    </Svg>
  );
}
