/** Addresses the discover tab's strip in "SimpleTabControlUpdateItemPosition" events. */
export const TabStripEmitterKey = 'DiscoverListSimple';
