/**
 * Turns picture addresses into a timed sequence of scenes. `previewMediaTimeline` picks the
 * pictures, settles the whole duration and shares it out, and `roleOf` names each scene by its
 * place. The scenes' durations add up to that of the timeline, and without pictures both are
 * empty.
 */
export interface TimelineScene {
  imageUrl: string;
  durationMs: number;
  sceneId: string;
  order: number;
  role: 'intro' | 'benefit' | 'closing';
}

export interface MediaTimeline {
  durationMs: number;
  scenes: TimelineScene[];
}

export const MINIMUM_MS = 20_000;
const PER_IMAGE_MS = 2000;
const MOST_SCENES = 10;

/**
 * The last place is tested first, so a single picture is 'closing' and not 'intro'.
 */
function roleOf(place: number, count: number): TimelineScene['role'] {
  if (place === count - 1) return 'closing';
  return place === 0 ? 'intro' : 'benefit';
}

/** Shows uploaded pictures one after the other, the last one a little longer where the time doesn't divide evenly. */
export function previewMediaTimeline(
  images: readonly string[],
  minimumMs = MINIMUM_MS,
  perImageMs = PER_IMAGE_MS,
): MediaTimeline {
  // Repeats go before the cut, so they don't use up places. Addresses are compared untrimmed.
  const shown = [...new Set(images.filter((image) => image.trim()))].slice(0, MOST_SCENES);
  if (shown.length === 0) return { durationMs: 0, scenes: [] };
  const durationMs = Math.max(minimumMs, shown.length * perImageMs);
  const share = Math.floor(durationMs / shown.length);
  // Three pictures in 20,000 ms get 6,666 each, and the last takes what is left: 20,000 - 13,332 =
  // 6,668.
  const scenes = shown.map((imageUrl, place) => ({
    imageUrl,
    durationMs: place === shown.length - 1 ? durationMs - share * place : share,
    sceneId: `eventadd_upload_${place + 1}`,
    order: place + 1,
    role: roleOf(place, shown.length),
  }));
  return { durationMs, scenes };
}
