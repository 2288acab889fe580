import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { offerRanking, type RankTabConfig } from '../../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType as Page } from '../../../rank/RankEnumType';

const ZONES = {
  GuildWarRank: [Ranking.RankingTypeGuildWarScore, Ranking.RankingTypeGuildWarPlayer],
  GuildWarRankPeak: [Ranking.RankingTypeGuildWarScorePeak, Ranking.RankingTypeGuildWarPlayerPeak],
} as const;

/** The guilds by their points, the players by the duels that they have won, and what places pay. */
const tabsOf = (guilds: Ranking, players: Ranking): RankTabConfig[] => [
  { viewType: Page.RANK, rankType: guilds, tabTxt: '联盟', rankTypeTxt: '积分' },
  { viewType: Page.REWARD, rankType: guilds, tabTxt: '联盟奖励' },
  { viewType: Page.RANK, rankType: players, tabTxt: '个人', rankTypeTxt: '胜场' },
  { viewType: Page.REWARD, rankType: players, tabTxt: '个人奖励' },
];

for (const [name, [guilds, players]] of Object.entries(ZONES)) offerRanking(name, tabsOf(guilds, players));
