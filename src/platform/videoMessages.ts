/** The player can't be seen before it answers, so that its owner's picture shows instead of a broken page. */
export interface VideoPlayerProps {
  videoId: string;
  /** Whether the member starts it; otherwise it starts by itself. */
  waits?: boolean;
  /** The part of the video that was played, 1 at its end. */
  onProgress?: (played: number) => void;
  onError: () => void;
}

export const VIDEO_ORIGIN = 'https://www.youtube.com';

export const videoAddress = ({ videoId, waits = false }: VideoPlayerProps): string =>
  `${VIDEO_ORIGIN}/embed/${videoId}?autoplay=${waits ? 0 : 1}&playsinline=1&rel=0&enablejsapi=1`;

/** Without these the player keeps its state to itself. */
export const GREETINGS = [
  { event: 'listening' },
  { event: 'command', func: 'addEventListener', args: ['onError'] },
].map((greeting) => JSON.stringify(greeting));

/** A player that says nothing for so long was never reached. */
export const SILENCE_MS = 8000;

const ENDED = 0;

/** Tells the owner what a message of the player means. */
export function hearVideo(message: unknown, { onProgress, onError }: VideoPlayerProps): void {
  let event: { event?: string; info?: { playerState?: number; currentTime?: number; duration?: number } };
  try {
    event = JSON.parse(String(message));
  } catch {
    return;
  }
  if (event.event === 'onError') onError();
  const { playerState, currentTime, duration } = event.info ?? {};
  if (playerState === ENDED) onProgress?.(1);
  else if (currentTime !== undefined && duration) onProgress?.(Math.min(1, currentTime / duration));
}
