/** Log functions for a screen. Each line begins with the prefix. */
export function prefixedLog(prefix: string) {
  return {
    logInfo: (...parts: unknown[]) => console.log(prefix, ...parts),
    logError: (...parts: unknown[]) => console.error(prefix, ...parts),
  };
}
