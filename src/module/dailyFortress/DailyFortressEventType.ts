export enum DailyFortressEventType {
  /** Tries or beaten nightmares have changed. */
  InfoUpdate = 0,
}
