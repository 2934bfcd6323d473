import { type RefObject, useInsertionEffect, useRef } from 'react';

/**
 * A ref that holds the value of the latest committed render. Read it in callbacks that must keep their identity
 * (gestures, timers, late answers), never while rendering.
 */
export function useLatestRef<Value>(value: Value): Readonly<RefObject<Value>> {
  const ref = useRef(value);
  // Insertion effects run before all layout effects, so the children's effects see the new value too.
  useInsertionEffect(() => {
    ref.current = value;
  });
  return ref;
}
