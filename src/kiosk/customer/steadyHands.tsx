import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** Two presses of one finger that were meant for the same thing lie no further apart. */
const REST_MS = 500;

const NOT_YET = Symbol('not yet');

/** The value as it last held still for a moment. What would move away under a finger follows this one. */
export function useSettled<Value>(value: Value, first: Value = value): Value {
  const [settled, setSettled] = useState(() => first);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), REST_MS);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

interface SteadyProps {
  /** Changes whenever something else has come to lie under the member's finger. */
  since?: string | number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Hears no press for a moment after it came, or changed: the second one of two was meant for what was there before. */
export function Steady({ since = 0, style, children }: SteadyProps) {
  const isSteady = useSettled<string | number | symbol>(since, NOT_YET) === since;
  return (
    <View pointerEvents={isSteady ? 'auto' : 'none'} style={style}>
      {children}
    </View>
  );
}
