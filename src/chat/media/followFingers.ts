import { type GestureResponderEvent, type GestureResponderHandlers, PanResponder } from 'react-native';
import { fitInto, type Point, pinch, type Size, UNZOOMED, type Zoom, zoomTo } from './pinch';

const DOUBLE_TAP_MS = 300;

/** Lets two fingers or a double tap enlarge what fills the frame, and one finger move it from then on. */
export function followFingers(
  frame: Size,
  show: (zoom: Zoom) => void,
): { handlers: GestureResponderHandlers; takeShape: (photo: Size) => Size } {
  let fitted = frame;
  /** Where the frame begins on the screen. */
  let corner: Point = { x: 0, y: 0 };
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
    nativeEvent.touches.map(({ pageX, pageY }) => ({
      x: pageX - corner.x - frame.width / 2,
      y: pageY - corner.y - frame.height / 2,
    }));
  const hold = (points: Point[]) => {
    start = zoom;
    from = points;
  };
  /** Anything else turns the page. */
  const isMine = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length > 1 || zoom.scale > 1;

  const { panHandlers: handlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onStartShouldSetPanResponderCapture: isMine,
    onMoveShouldSetPanResponderCapture: isMine,
    onPanResponderTerminationRequest: () => zoom.scale === 1,
    onPanResponderGrant: (event) => {
      hasMoved = false;
      const [finger] = event.nativeEvent.touches;
      // What is enlarged begins elsewhere.
      if (finger && zoom.scale === 1) {
        corner = { x: finger.pageX - finger.locationX, y: finger.pageY - finger.locationY };
      }
      hold(fingers(event));
    },
    onPanResponderMove: (event, { dx, dy }) => {
      const now = fingers(event);
      hasMoved ||= Math.hypot(dx, dy) > 8 || now.length > 1;
      if (now.length !== from.length) hold(now);
      else if (isMine(event)) change(pinch(start, from, now, frame, fitted));
    },
    onPanResponderRelease: ({ nativeEvent: { timestamp } }) => {
      const isSecondTap = !hasMoved && timestamp - tapAt < DOUBLE_TAP_MS;
      tapAt = hasMoved || isSecondTap ? 0 : timestamp;
      if (isSecondTap) change(zoom.scale > 1 ? UNZOOMED : zoomTo(from[0] ?? UNZOOMED, frame, fitted));
      // A photo that is hardly larger looks as it was, but would keep the page from being turned.
      else if (zoom.scale < 1.1) change(UNZOOMED);
    },
  });
  return {
    handlers,
    /** The photo has come. Answers how large it lies in the frame. */
    takeShape(photo) {
      fitted = fitInto(frame, photo);
      return fitted;
    },
  };
}
