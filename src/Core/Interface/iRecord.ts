/** State of a live recording room. */
export enum IRoomStatus {
  NotExist = 0,
  Created = 1,
  Started = 2,
  Paused = 3,
  Stopped = 4,
  Destroyed = 5,
}
