/** Types of experience. In rewards and costs, this number is the `code` of experience points. */
export enum EExpType_Exp_Enum {
  EExpTypePlayer = 1,
  EExpTypeVip = 2,
  EExpTypeGuild = 3,
  EExpTypeExperienceWarOrder = 4,
  EExpTypeHonorOrder = 5,
  EExpTypeSecondAchievement = 7,
  EExpTypeDailyTask = 8,
  EExpTypeHeroStarHandBook = 9,
  EExpTypeWeekTask = 10,
  EExpTypeSeasonArenaWarOrder = 11,
  EExpTypeTrialBossWarOrder = 12,
}
