/** What is being sent. */
export enum SendingType {
  Chat = 'chat',
  Review = 'review',
  Comment = 'comment',
  TrackSketch = 'trackSketch',
}

/** How far it is. Compare, never test by truth: `Success` is 0. */
export enum SendingState {
  Create = -1,
  Success = 0,
  Upload = 1,
  Sending = 2,
  Failed = 3,
  Sketch = 8,
}
