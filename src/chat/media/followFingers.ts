import { type GestureResponderEvent, type GestureResponderHandlers, PanResponder } from 'react-native';
import { type Point, pinch, UNZOOMED, type Zoom } from './pinch';

const DOUBLE_TAP_MS = 300;
const DOUBLE_TAP_ZOOM: Zoom = { ...UNZOOMED, scale: 2.5 };

/** Lets two fingers or a double tap enlarge what fills the frame, and one finger move it from then on. */
export function followFingers(
  frame: { width: number; height: number },
  show: (zoom: Zoom) => void,
): GestureResponderHandlers {
  let zoom = UNZOOMED;
  let start = UNZOOMED;
  let from: Point[] = [];
  let hasMoved = false;
  let tapAt = 0;

  const change = (next: Zoom) => {
    zoom = next;
    show(next);
  };
  const fingers = ({ nativeEvent }: GestureResponderEvent): Point[] =>
    nativeEvent.touches.map(({ pageX, pageY }) => ({ x: pageX - frame.width / 2, y: pageY - frame.height / 2 }));
  const hold = (points: Point[]) => {
    start = zoom;
    from = points;
  };
  /** Anything else turns the page. */
  const isMine = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length > 1 || zoom.scale > 1;

  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onStartShouldSetPanResponderCapture: isMine,
    onMoveShouldSetPanResponderCapture: isMine,
    onPanResponderTerminationRequest: () => zoom.scale === 1,
    onPanResponderGrant: (event) => {
      hasMoved = false;
      hold(fingers(event));
    },
    onPanResponderMove: (event, { dx, dy }) => {
      const now = fingers(event);
      hasMoved ||= Math.hypot(dx, dy) > 8 || now.length > 1;
      if (now.length !== from.length) hold(now);
      else if (isMine(event)) change(pinch(start, from, now, frame));
    },
    onPanResponderRelease: ({ nativeEvent: { timestamp } }) => {
      const isSecondTap = !hasMoved && timestamp - tapAt < DOUBLE_TAP_MS;
      tapAt = hasMoved || isSecondTap ? 0 : timestamp;
      if (isSecondTap) change(zoom.scale > 1 ? UNZOOMED : DOUBLE_TAP_ZOOM);
      // A photo that is hardly larger looks as it was, but would keep the page from being turned.
      else if (zoom.scale < 1.1) change(UNZOOMED);
    },
  }).panHandlers;
}
