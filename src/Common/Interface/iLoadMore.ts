/**
 * Provides no types or values, just an empty module.
 */
export {};
