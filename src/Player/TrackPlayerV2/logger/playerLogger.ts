const prefix = '[SinglePagePlayer]: ';

export const playerLogger = {
  info: (...details: unknown[]) => console.log(`INFO ${prefix}`, ...details),
  warn: (...details: unknown[]) => console.warn(`WARN ${prefix}`, ...details),
  error: (...details: unknown[]) => console.error(`ERROR ${prefix}`, ...details),
};

/** For logging only a sample of frequent events: true for about one call in ten. */
export function isSampled(): boolean {
  return Math.random() > 0.9;
}
