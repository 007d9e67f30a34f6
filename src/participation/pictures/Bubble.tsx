/*
 * Draws the speech-bubble character as an SVG group for use inside a larger picture. Body and
 * cheeks stay the same, while the mood picks the paths for eyes and mouth.
 */
import { Circle, Ellipse, G, Path } from '@/platform/svg';

const INK = '#4A1530';

/** Eyes and mouth, drawn on a face of 100 units. */
const FACES = {
  smile: { eyes: 'M32 46v1M68 46v1', mouth: 'M39 58q11 11 22 0' },
  wink: { eyes: 'M32 46v1M62 47q6-6 12 0', mouth: 'M39 57q11 13 22 0' },
  cheer: { eyes: 'M26 48q6-8 12 0M62 48q6-8 12 0', mouth: 'M39 57q11 20 22 0Z' },
  think: { eyes: 'M36 42v1M71 42v1', mouth: 'M44 61q7-5 14 0' },
};

interface BubbleProps {
  /**
   * Left edge in the parent's units. The drawing is 100 units wide, so x 76 with size 88 is scaled
   * by 0.88 and ends at 164.
   */
  x: number;
  y: number;
  size: number;
  mood?: keyof typeof FACES;
}

/** The speech bubble of our sign, come to life. */
export function Bubble({ x, y, size, mood = 'smile' }: BubbleProps) {
  // Open eyes are lines one unit long; the round caps of the 7-unit stroke turn them into dots.
  const { eyes, mouth } = FACES[mood];
  return (
    <G transform={`translate(${x} ${y}) scale(${size / 100})`}>
      <Path
        fill="#FF4F8B"
        d="M50 2c29 0 50 21 50 48 0 12-4 23-12 31l3 19-17-9c-7 4-15 6-24 6C21 97 0 76 0 50S21 2 50 2Z"
      />
      <Ellipse cx={29} cy={20} rx={13} ry={7} fill="#FF86B0" transform="rotate(-32 29 20)" />
      <Circle cx={22} cy={57} r={7} fill="#FF86B0" />
      <Circle cx={78} cy={57} r={7} fill="#FF86B0" />
      <Path d={eyes} stroke={INK} strokeWidth={7} strokeLinecap="round" fill="none" />
      <Path
        d={mouth}
        stroke={INK}
        strokeWidth={4.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={mood === 'cheer' ? INK : 'none'}
      />
    </G>
  );
}
