import { type RefObject, useInsertionEffect, useRef } from 'react';

/**
 * Returns a ref with the value of the latest render. Read it in callbacks that run later or must stay the
 * same function (gestures, timers, responses), never during a render.
 */
export function useLatestRef<Value>(value: Value): Readonly<RefObject<Value>> {
  const ref = useRef(value);
  // Insertion effects run before all layout effects, so the children's effects see the new value too.
  useInsertionEffect(() => {
    ref.current = value;
  });
  return ref;
}
