export enum TrialBossType {
  /** Damage, presents, tries or the boss have changed. */
  InfoUpdate = 0,
}
