/*
 * Gathers the constants for import from one place, with the link functions under `Scheme`.
 */
import * as Scheme from './Scheme';

export * from './names';
export * from './values';
export { Scheme };
