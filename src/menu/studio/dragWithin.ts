import { type Animated, type GestureResponderHandlers, PanResponder } from 'react-native';
import { clamp } from '@/core/values/clamp';
import type { Size } from '@/platform/pictureEncoder';

/** Lets a finger move what lies at `offset`, as far as there is room. */
export function dragWithin(room: Size, offset: Animated.ValueXY): GestureResponderHandlers {
  let from = { x: 0, y: 0 };
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // The page beneath would scroll instead.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () =>
      offset.stopAnimation((at) => {
        from = at;
      }),
    onPanResponderMove: (_event, { dx, dy }) =>
      offset.setValue({ x: clamp(from.x + dx, 0, room.width), y: clamp(from.y + dy, 0, room.height) }),
  }).panHandlers;
}
