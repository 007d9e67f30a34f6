/*
 * Draws the Google logo as four coloured paths on a 48 by 48 grid, shown at 22 by 22. Screen
 * readers skip it, so whatever holds it has to carry the name.
 */
import Svg, { Path } from '@/platform/svg';

export function GoogleMark() {
  return (
    <Svg width={22} height={22} viewBox="0 0 48 48" aria-hidden>
      <Path
        fill="#4285F4"
        d="M45 24.5c0-1.6-.1-3.1-.4-4.5H24v8.6h11.8a10 10 0 0 1-4.4 6.7v5.5h7.1C42.7 37 45 31.3 45 24.5Z"
      />
      <Path
        fill="#34A853"
        d="M24 46c5.9 0 10.9-2 14.5-5.3l-7.1-5.5c-2 1.3-4.5 2.1-7.4 2.1-5.7 0-10.5-3.9-12.2-9.1H4.5v5.7A22 22 0 0 0 24 46Z"
      />
      <Path fill="#FBBC05" d="M11.8 28.2a13 13 0 0 1 0-8.4v-5.7H4.5a22 22 0 0 0 0 19.8l7.3-5.7Z" />
      <Path
        fill="#EA4335"
        d="M24 10.7c3.2 0 6.1 1.1 8.4 3.3l6.3-6.3A22 22 0 0 0 4.5 14.1l7.3 5.7C13.5 14.6 18.3 10.7 24 10.7Z"
      />
    </Svg>
  );
}
