import { findSingleton } from '#extension/base/singleton';
import type { Events, IListener } from '#extension/event/listening';
import type { RankingSubType_Ranking_Enum, RankingType_Ranking_Enum } from '#proxy/RankingProto';

export enum RankEventType {
  GetRankList = 0,
}

/** What others need of the module that keeps the rankings. */
export interface RankModule extends IListener {
  readonly events: Events<RankEventType>;
  getLocalRankList(type: RankingType_Ranking_Enum): { selfRank?: { rank?: number } } | undefined;
  /** `GetRankList` follows when the answer is there, also when it is a refusal. */
  getRankList(
    type: RankingType_Ranking_Enum,
    subType: RankingSubType_Ranking_Enum | undefined,
    cacheTime: number | undefined,
    callback: () => void,
  ): void;
}

export const findRankModule = (): RankModule | undefined => findSingleton('RankModule');
