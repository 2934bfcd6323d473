export enum SendingType {
  Chat = 'chat',
  Review = 'review',
  Comment = 'comment',
  TrackSketch = 'trackSketch',
}

/** Always compare with `===`, because `Success` is 0. */
export enum SendingState {
  Create = -1,
  Success = 0,
  Upload = 1,
  Sending = 2,
  Failed = 3,
  Sketch = 8,
}
