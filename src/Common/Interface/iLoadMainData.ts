/**
 * Holds no declarations, and the empty export keeps it a module.
 */
export {};
