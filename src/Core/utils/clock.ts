/** The time as the server counts it: whole seconds since 1970. */
export const nowInSeconds = (): number => Math.floor(Date.now() / 1000);
