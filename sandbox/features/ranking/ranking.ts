import * as RankingProto from '#proxy/RankingProto';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { campaignState } from '../campaign/campaignState';
import { mainTeamOf, strengthOfTeam } from '../heroes/strength';
import { registerPlayerRanking, toRankingList } from './rankings';

const { RankingType_Ranking_Enum: Ranking } = RankingProto;

const MAX_LISTED_ENTRIES = 100;

registerPlayerRanking(Ranking.RankingTypeHangUpSection, (player) => campaignState(player).sectionId);
registerPlayerRanking(Ranking.RankingTypeFightCap, (player) => strengthOfTeam(mainTeamOf(player)));

handleRequests(RankingProto, {
  GetCommonRank({ player }, { rankType = Ranking.Zero }) {
    const list = toRankingList(player, rankType, MAX_LISTED_ENTRIES);
    if (!list) throw new RequestError(ErrorCode.NoSuchRanking);
    return list;
  },

  /** Always refuses the request, because there is no ranking of teams. */
  GetTeamCommonRank() {
    throw new RequestError(ErrorCode.NoSuchRanking);
  },
});
