// `console` is looked up at each call, so that code that replaces its methods later receives these lines too.

export function debug(..._details: unknown[]): void {}

export function info(..._details: unknown[]): void {}

export function log(...details: unknown[]): void {
  console.log(...details);
}

export function warn(...details: unknown[]): void {
  console.warn(...details);
}

export function error(...details: unknown[]): void {
  console.error(...details);
}
