const prefix = '[SinglePagePlayer]: ';

export const playerLogger = {
  info: (...details: unknown[]) => console.log(`INFO ${prefix}`, ...details),
  warn: (...details: unknown[]) => console.warn(`WARN ${prefix}`, ...details),
  error: (...details: unknown[]) => console.error(`ERROR ${prefix}`, ...details),
};

/** Samples frequent events: true for about one call in ten. */
export function isWorthALine(): boolean {
  return Math.random() > 0.9;
}
