/*
 * Draws a shop with a striped awning, a wrapped present in front and a map pin above, as one fixed
 * picture that scales with its box. There is no z-order but the order of the elements: what comes
 * later covers what comes earlier, so moving a shape changes what it hides.
 */
import Svg, { Circle, Ellipse, Path, Rect } from '@/platform/svg';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * One number for each awning stripe, 20 wide from x = 42: the last starts at 42 + 5 * 20 = 142 and
 * ends at 162, flush with the bar above. Even ones are dark pink, odd ones pale.
 */
const STRIPES = [0, 1, 2, 3, 4, 5];

/** A shop of the neighbourhood with a present at its door. */
export function Shopfront() {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 181 138" aria-hidden>
      <Ellipse cx={100} cy={130} rx={84} ry={12} fill="#F6D98F" />
      <Rect x={48} y={40} width={108} height={88} rx={6} fill="#FFFFFF" />
      <Rect x={58} y={70} width={50} height={36} rx={5} fill="#BFE6F5" />
      <Path d="M64 100 L84 74 M76 102 L97 75" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
      <Rect x={116} y={70} width={30} height={58} rx={5} fill="#8A5A34" />
      <Circle cx={140} cy={100} r={2.5} fill="#FFD66B" />
      {STRIPES.map((place) => (
        <Path
          key={place}
          d={`M${42 + place * 20} 34 h20 v18 a10 10 0 0 1 -20 0 z`}
          fill={place % 2 ? '#FFE1EE' : '#EF4388'}
        />
      ))}
      <Rect x={42} y={26} width={120} height={12} rx={6} fill="#D72F73" />
      <Rect x={22} y={98} width={38} height={30} rx={4} fill="#FF8FBE" />
      <Rect x={18} y={90} width={46} height={11} rx={4} fill="#EF4388" />
      <Rect x={37} y={90} width={8} height={38} fill="#FFE1EE" />
      <Path
        d="M41 89 c-14 -2 -16 -16 -6 -15 c5 0 6 9 6 15 c0 -6 1 -15 6 -15 c10 -1 8 13 -6 15"
        fill="none"
        stroke="#D72F73"
        strokeWidth={4}
        strokeLinejoin="round"
      />
      <Path
        d="M150 2 a15 15 0 0 1 15 15 c0 10 -15 22 -15 22 s-15 -12 -15 -22 a15 15 0 0 1 15 -15 z"
        fill={QUILLORA_TOKENS.colors.accent}
      />
      <Circle cx={150} cy={17} r={6} fill="#FFFFFF" />
    </Svg>
  );
}
