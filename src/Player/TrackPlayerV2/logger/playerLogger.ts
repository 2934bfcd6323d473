const prefix = '[SinglePagePlayer]: ';

export const playerLogger = {
  info: (...details: unknown[]) => console.log(`INFO ${prefix}`, ...details),
  warn: (...details: unknown[]) => console.warn(`WARN ${prefix}`, ...details),
  error: (...details: unknown[]) => console.error(`ERROR ${prefix}`, ...details),
};

/** For what arrives many times a second: about one in ten is worth a line. */
export function isWorthALine(): boolean {
  return Math.random() > 0.9;
}
