import { useEffect, useState } from 'react';

/** Begins something, and makes all that was begun before worthless. What it answers says later whether this still counts. */
export type BeginTurn = () => () => boolean;

export function createTurn(): BeginTurn {
  let latest = 0;
  return () => {
    latest += 1;
    const own = latest;
    return () => own === latest;
  };
}

/** For one screen, with which its last turn ends. */
export function useTurn(): BeginTurn {
  const [begin] = useState(createTurn);
  useEffect(() => () => void begin(), [begin]);
  return begin;
}
