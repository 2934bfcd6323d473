/**
 * State of a load; `WeeklyCollection` shows its list only at `idle`.
 */
export type LoadingStatus = 'loading' | 'idle' | 'fail';
