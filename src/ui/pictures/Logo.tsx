import Svg, { Path } from '@/platform/svg';

/** The speech bubble with a heart; the heart shows what lies behind it. */
export function Logo({ size, color = '#FFFFFF' }: { size: number; color?: string }) {
  return (
    <Svg width={size} height={size} viewBox="200 212 624 624" aria-hidden>
      <Path
        fill={color}
        fillRule="evenodd"
        d="M512 232c166 0 292 124 292 281 0 72-26 137-70 185l18 128-108-62c-40 18-85 28-132 28-166 0-292-122-292-279s126-281 292-281Zm0 396 99-92c16-16 28-42 28-66 0-38-30-67-66-67-25 0-47 13-61 35-14-22-36-35-61-35-36 0-66 29-66 67 0 24 12 50 28 66l99 92Z"
      />
    </Svg>
  );
}
