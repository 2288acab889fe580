export enum DailyFortressEventType {
  /** The number of tries or the list of beaten nightmares has changed. */
  InfoUpdate = 0,
}
