export enum TrialBossType {
  /** Damage, rewards, tries or the boss have changed. */
  InfoUpdate = 0,
}
