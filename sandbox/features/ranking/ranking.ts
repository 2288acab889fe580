import * as RankingProto from '#proxy/RankingProto';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { progress } from '../campaign/progress';
import { mainTeam, strengthOfTeam } from '../heroes/strength';
import { rankBy, rankList } from './rankings';

const { RankingType_Ranking_Enum: Ranking } = RankingProto;

const MAX_LISTED_ENTRIES = 100;

rankBy(Ranking.RankingTypeHangUpSection, (player) => progress(player).sectionId);
rankBy(Ranking.RankingTypeFightCap, (player) => strengthOfTeam(mainTeam(player)));

handleRequests(RankingProto, {
  GetCommonRank({ player }, { rankType = Ranking.Zero }) {
    const list = rankList(player, rankType, MAX_LISTED_ENTRIES);
    if (!list) throw new RequestError(ErrorCode.NoSuchRanking);
    return list;
  },

  /** No feature has a ranking of teams. */
  GetTeamCommonRank() {
    throw new RequestError(ErrorCode.NoSuchRanking);
  },
});
