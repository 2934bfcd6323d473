/**
 * Common prefix that lets the time wallet's console output be filtered together.
 */
const PREFIX = 'RN-TimeWallet =>';

export const logInfo = (...details: unknown[]) => console.log(PREFIX, ...details);

export const logError = (...details: unknown[]) => console.error(PREFIX, ...details);
