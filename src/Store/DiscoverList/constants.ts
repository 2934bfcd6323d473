/** Identifies the discover tab's row of titles in "SimpleTabControlUpdateItemPosition" events. */
export const TabStripEmitterKey = 'DiscoverListSimple';
