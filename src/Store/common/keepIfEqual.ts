/** `held` when `next` holds the same JSON, so that an answer that repeats the stored one renders nothing again. */
export function keepIfEqual<Value>(held: Value | undefined, next: Value): Value {
  return held !== undefined && JSON.stringify(held) === JSON.stringify(next) ? held : next;
}
