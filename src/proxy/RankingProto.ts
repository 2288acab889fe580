/** Rankings that the client asks for by name. */
export enum RankingType_Ranking_Enum {
  Zero = 0,
  RankingTypeChampion = 14,
  RankingTypeSeasonArenaDaily = 109,
  RankingTypeTrialBossHurt = 120,
}

/** The second key of a ranking. */
export enum RankingSubType_Ranking_Enum {
  Zero = 0,
}
