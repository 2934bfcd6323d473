import { useEffect, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';

/** `debounce` for a component. It calls the function of the latest render, and nothing after the unmount. */
export function useDebounced<Args extends unknown[]>(call: (...args: Args) => unknown, wait: number) {
  const latest = useLatestRef(call);
  const [debounced] = useState(() => debounce((...args: Args) => latest.current(...args), wait));
  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
