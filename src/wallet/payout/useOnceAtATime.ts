import { useRef, useState } from 'react';

/** The work of a button: a press that comes while it is under way does nothing. */
export function useOnceAtATime(work: () => Promise<void>): [press: () => void, isBusy: boolean] {
  const [isBusy, setIsBusy] = useState(false);
  const isUnderWay = useRef(false);

  const press = () => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsBusy(true);
    void work().finally(() => {
      isUnderWay.current = false;
      setIsBusy(false);
    });
  };
  return [press, isBusy];
}
