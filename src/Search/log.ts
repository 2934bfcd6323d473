/**
 * Writes console lines behind one tag, so they can be filtered.
 */
const TAG = 'RN-SearchList =>';

export const logInfo = (...values: unknown[]): void => console.log(TAG, ...values);
export const logError = (...values: unknown[]): void => console.error(TAG, ...values);
