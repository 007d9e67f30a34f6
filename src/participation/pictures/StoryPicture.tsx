/*
 * Holds a set of small scenes and shows one by name. The scenes are composed from a few shared
 * shapes, each drawn around its own origin and then moved and scaled into place, and from the
 * Bubble character. Within a scene later shapes cover earlier ones, so the order of the elements
 * is the depth of the picture.
 */
import Svg, { Circle, Ellipse, G, Path, Rect } from '@/platform/svg';
import { Bubble } from './Bubble';

/**
 * The same value as the ink in Bubble.tsx, so strokes drawn here match the character's face.
 */
const INK = '#4A1530';
const PINK = '#FF4F8B';
const ROSE = '#FFC4DA';
const GOLD = '#FFC83D';
const GREEN = '#32D6A0';
const BLUE = '#8EC5FF';

interface Place {
  /**
   * In the units of whatever encloses the shape: the 240 by 180 scene, or the card for a heart
   * that lies on a card.
   */
  x: number;
  y: number;
  size?: number;
}

/**
 * Scaling applies to the shape before the move, so size never shifts its origin. A shop at x 96
 * with size 1.9 has its left wall, drawn at -26, at 96 - 49.4 = 46.6.
 */
const at = ({ x, y, size = 1 }: Place) => `translate(${x} ${y}) scale(${size})`;

/**
 * The origin lies between the lobes and the tip, which is at y 9, so a heart can be centred on a
 * pin or card by its position alone.
 */
function Heart({ color = PINK, ...place }: Place & { color?: string }) {
  return <Path transform={at(place)} fill={color} d="M0 9-9 0c-6-7 4-15 9-7 5-8 15 0 9 7Z" />;
}

/**
 * Two discs of one radius, the gold one 3 units higher, leave a dark rim below that gives the coin
 * its thickness.
 */
function Coin(place: Place) {
  return (
    <G transform={at(place)}>
      <Circle r={17} fill="#F0A41C" />
      <Circle r={17} cy={-3} fill={GOLD} />
      <Path
        d="M-4 5v-16h5q6 0 6 5t-6 5h-5"
        stroke="#B86F00"
        strokeWidth={3.6}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </G>
  );
}

/**
 * A star with four points, each 9 units from the centre; at size 1.5 it reaches 13.5.
 */
function Sparkle({ color = GOLD, ...place }: Place & { color?: string }) {
  return (
    <Path
      transform={at(place)}
      fill={color}
      d="M0-9q1.500 7.500 9 9-7.500 1.500-9 9-1.500-7.500-9-9 7.500-1.500 9-9Z"
    />
  );
}

/**
 * The walls end at y 8, so the floor lies 8 units, times the size, below the given y. The awning
 * is 60 wide with four scallops of 15; the half-transparent white path lightens the second and
 * fourth, which makes stripes of whatever color is passed.
 */
function Shop({ color, ...place }: Place & { color: string }) {
  return (
    <G transform={at(place)}>
      <Rect x={-26} y={-34} width={52} height={42} rx={4} fill="#FFFFFF" />
      <Rect x={-19} y={-14} width={20} height={14} rx={3} fill={BLUE} />
      <Rect x={6} y={-16} width={13} height={24} rx={2} fill={INK} opacity={0.75} />
      <Path
        d="M-30-38h60v9a7.500 7 0 0 1-15 0 7.500 7 0 0 1-15 0 7.500 7 0 0 1-15 0 7.500 7 0 0 1-15 0Z"
        fill={color}
      />
      <Path d="M-15-38h15v9a7.500 7 0 0 1-15 0ZM15-38h15v9a7.500 7 0 0 1-15 0Z" fill="#FFFFFF" opacity={0.55} />
    </G>
  );
}

/** A magnifying glass; what lies behind it shows through. */
function Glass(place: Place) {
  // The handle comes first so that the ring covers its inner end. The lens is centred on the
  // origin, and the handle isn't counted in the position.
  return (
    <G transform={at(place)}>
      <Path d="M13 13 28 28" stroke={INK} strokeWidth={8} strokeLinecap="round" />
      <Circle r={18} fill="#FFFFFF" opacity={0.6} />
      <Circle r={18} stroke={INK} strokeWidth={5} fill="none" />
    </G>
  );
}

function EventCard({
  color,
  hasHeart = false,
  turn = 0,
  ...place
}: Place & { color: string; hasHeart?: boolean; turn?: number }) {
  // The rotation stands last and is thus applied first, turning the card about its own centre
  // before it is scaled and moved. The heart is inside the group and tilts along.
  return (
    <G transform={`${at(place)} rotate(${turn})`}>
      <Rect x={-30} y={-38} width={60} height={76} rx={9} fill="#FFFFFF" />
      <Rect x={-24} y={-32} width={48} height={38} rx={6} fill={color} />
      <Rect x={-24} y={13} width={40} height={6} rx={3} fill="#D8DBE7" />
      <Rect x={-24} y={24} width={26} height={6} rx={3} fill="#EEF0F5" />
      {hasHeart && <Heart x={16} y={27} size={0.9} />}
    </G>
  );
}

/**
 * These elements are created once, when the module loads, and reused for each showing, so they
 * can't depend on props or state. Rows in 'check' are ticked below index 2: those at y 78 and 100
 * are green, the one at 122 stays grey. Coins in 'reward' are stacked from the bottom up in steps
 * of 9, at 146, 137 and 128, so each covers part of the one beneath and shows its rim.
 */
const PICTURES = {
  discover: (
    <>
      <Path d="M24 140q46-30 96-14t96 12c-18 24-55 38-96 38s-78-12-96-36Z" fill="#BDEFD9" />
      <Shop x={56} y={138} color={PINK} />
      <Shop x={190} y={138} size={0.85} color="#7C5CFF" />
      <Path d="M190 94c-13-16-18-22-18-31a18 18 0 0 1 36 0c0 9-5 15-18 31Z" fill={PINK} />
      <Heart x={190} y={63} size={0.85} color="#FFFFFF" />
      <Bubble x={76} y={48} size={88} mood="wink" />
      <Glass x={146} y={122} size={0.9} />
    </>
  ),
  choose: (
    <>
      <EventCard x={62} y={86} turn={-10} color={BLUE} />
      <EventCard x={180} y={86} turn={10} color={GOLD} />
      <EventCard x={121} y={72} size={1.15} color={ROSE} hasHeart />
      <Bubble x={86} y={104} size={66} mood="cheer" />
    </>
  ),
  check: (
    <>
      <Rect x={38} y={36} width={104} height={108} rx={14} fill="#FFFFFF" />
      <Path d="M38 62V50a14 14 0 0 1 14-14h76a14 14 0 0 1 14 14v12Z" fill={PINK} />
      <Path d="M64 28v16M116 28v16" stroke={INK} strokeWidth={6} strokeLinecap="round" />
      {[78, 100, 122].map((y, row) => (
        <G key={y}>
          <Circle cx={58} cy={y} r={8} fill={row < 2 ? GREEN : '#EEF0F5'} />
          {row < 2 && (
            <Path
              d={`M54 ${y}l3 3 5-6`}
              stroke="#FFFFFF"
              strokeWidth={2.8}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
          )}
          <Rect x={74} y={y - 4} width={row === 1 ? 38 : 52} height={8} rx={4} fill="#D8DBE7" />
        </G>
      ))}
      <Bubble x={124} y={72} size={82} />
    </>
  ),
  reward: (
    <>
      <Sparkle x={44} y={52} size={1.3} />
      <Sparkle x={204} y={64} size={1.5} color={PINK} />
      <Sparkle x={186} y={28} color={GREEN} />
      <Coin x={76} y={30} />
      <Coin x={156} y={22} size={0.8} />
      <Bubble x={72} y={46} size={96} mood="cheer" />
      {[0, 1, 2].map((row) => (
        <Coin key={row} x={52} y={146 - row * 9} size={1.1} />
      ))}
      {[0, 1].map((row) => (
        <Coin key={row} x={190} y={146 - row * 9} size={1.1} />
      ))}
    </>
  ),
  shop: (
    <>
      <Shop x={96} y={130} size={1.9} color={PINK} />
      <Bubble x={142} y={76} size={78} />
      <Path d="M136 122h34l4 36h-42Z" fill={GOLD} />
      <Path d="M145 128v-8a8 8 0 0 1 16 0v8" stroke="#B86F00" strokeWidth={3.5} strokeLinecap="round" fill="none" />
      <Heart x={153} y={144} size={0.8} color="#FFFFFF" />
    </>
  ),
  ready: (
    <>
      <Ellipse cx={120} cy={156} rx={84} ry={10} fill={ROSE} />
      <Path d="M186 152V40" stroke={INK} strokeWidth={6} strokeLinecap="round" />
      <Path d="M186 40q-22-12-44 0t-38 0v38q16 12 38 0t44 0Z" fill={GREEN} />
      <Heart x={146} y={59} size={1.3} color="#FFFFFF" />
      <Bubble x={58} y={62} size={92} mood="wink" />
      <Sparkle x={46} y={50} />
      <Sparkle x={208} y={96} size={1.3} color={PINK} />
    </>
  ),
  ask: (
    <>
      <Circle cx={72} cy={66} r={32} fill="#FFFFFF" />
      <Circle cx={72} cy={66} r={17} stroke={BLUE} strokeWidth={9} fill="none" />
      <Circle cx={172} cy={58} r={32} fill="#FFFFFF" />
      <Path d="m160 46 24 24m0-24-24 24" stroke={GOLD} strokeWidth={9} strokeLinecap="round" />
      <Bubble x={76} y={72} size={88} />
    </>
  ),
  think: (
    <>
      <Circle cx={142} cy={82} r={6} fill="#FFFFFF" />
      <Circle cx={156} cy={74} r={9} fill="#FFFFFF" />
      <Circle cx={178} cy={54} r={26} fill="#FFFFFF" />
      <Path
        d="M178 67v2M172 48q0-7 7-7t7 6q0 5-8 9v4"
        stroke={PINK}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Bubble x={54} y={66} size={92} mood="think" />
    </>
  ),
};

/**
 * Follows the keys of the scenes, so adding or removing a scene changes which names callers may
 * pass.
 */
export type PictureName = keyof typeof PICTURES;

/** A small scene on a soft ground. It fills its parent's width. */
export function StoryPicture({ name }: { name: PictureName }) {
  // The scene keeps its ratio of 4 to 3 inside the box it gets, and the full height needs a parent
  // with a height of its own. Screen readers skip it, so its meaning must also stand in text
  // nearby.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 240 180" aria-hidden>
      <Ellipse cx={120} cy={92} rx={116} ry={84} fill="#FFE3EE" />
      {PICTURES[name]}
    </Svg>
  );
}
