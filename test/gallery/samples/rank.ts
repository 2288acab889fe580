/*
 * Feeds the ranking and reward views with made-up data. Each sample first replaces `getRankList`
 * on the shared `RankModule` instance and then returns the settings of its view. When a view asks
 * for a ranking, the replacement builds a new list, of guilds or of players depending on the
 * ranking type, and hands it to the callback. Nothing here puts the old method back, so the
 * replacement stays in place after a sample has run.
 */
import { toList } from '#extension/collection/List';
import type { RankTabConfig } from '#module/social/rank/RankConfig';
import { RankConfig } from '#module/social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType as ViewType } from '#module/social/rank/RankEnumType';
import { type RankList, RankModule } from '#module/social/rank/RankModule';
import { GuildWarRiseType_Guild_Enum as Move } from '#proxy/GuildProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import '#module/social/guild/war/panels/warRankings';
import '#module/activity/race/raceRankings';
import type { Samples } from '../views';
import { setUpGuildWar } from './guildWarMap';

/**
 * Seven names but six avatars: both repeat at their own pace, so rank 7 has the last name with the
 * first avatar, and rank 8 the first name with the second avatar.
 */
const PLAYER_NAMES = ['武圣老柴', '雷霆大金毛', '爱拆家的二哈', '奔跑的柯基', '老斗船长', '可可不吃糖', '星海小牧'];
const AVATARS = ['shiba_saint', 'retriever_marshal', 'husky_wrecker', 'corgi_cannon', 'bulldog_pirate', 'poodle_cocoa'];

const GUILD_NAMES = ['雷霆联队', '钢牙骑士团', '北风猎手', '月下合唱团', '骨头犬舍', '汪汪护卫队'];

/**
 * Creates an entry of a guild ranking. The first two guilds rise to a higher league, and the last ones fall to a lower
 * one.
 */
const createGuildEntry = (rank: number) => ({
  rank,
  key: 30 - 2 * rank,
  additionInfo: String(rank < 3 ? Move.Rise : rank > 5 ? Move.Demotion : Move.None),
  guildBaseInfo: {
    id: rank,
    name: GUILD_NAMES[(rank - 1) % GUILD_NAMES.length],
    fightCap: 131_000_000 / rank,
    level: 6,
    num: 31 - rank,
    icon: `gonghui_img_tuan${1 + (rank % 5)}`,
    avatar: `gonghui_img_qizi${1 + (rank % 5)}`,
    serverName: `荆棘谷${1 + (rank % 3)}服`,
  },
});

/**
 * Ranks must start at 1, because the rank is a divisor and `rank - 1` an index. All numbers fall
 * with the rank but stay positive in a list of 60: the last entry has key 3700 - 60 * 19 = 2560
 * and level 120.
 */
const createPlayerEntry = (rank: number) => ({
  rank,
  key: 3700 - rank * 19,
  playerBaseInfo: {
    playerId: rank,
    name: PLAYER_NAMES[(rank - 1) % PLAYER_NAMES.length],
    level: 180 - rank,
    fightCap: 9_000_000 / rank,
    serverId: 1 + (rank % 3),
    avatar: `avatar/${AVATARS[(rank - 1) % AVATARS.length]}`,
  },
});

/**
 * The player's own entry keeps rank 36 and key 3016, but its `playerBaseInfo` is replaced as a
 * whole, not merged. It therefore has no `playerId`, `serverId` or `avatar`.
 */
const createPlayerRanking = (): RankList => ({
  ranks: toList(Array.from({ length: 60 }, (_, i) => createPlayerEntry(i + 1))),
  selfRank: { ...createPlayerEntry(36), playerBaseInfo: { name: '阿黄元帅', level: 92, fightCap: 860_000 } },
});

/**
 * The player's guild is the sixth, which is the first rank marked with `Demotion`. With six names
 * for twelve guilds, the names repeat from rank 7 on.
 */
const createGuildRanking = (): RankList => ({
  ranks: toList(Array.from({ length: 12 }, (_, i) => createGuildEntry(i + 1))),
  selfRank: createGuildEntry(6),
});

/**
 * A ranking type that is missing from this list is answered with players.
 */
const GUILD_RANKINGS = [Ranking.RankingTypeGuildWarScore, Ranking.RankingTypeGuild, Ranking.RankingTypeActivity23Guild];

/** Replaces the server: requests for rankings are answered at once. */
export function mockRankings(): void {
  // The callback runs before `getRankList` returns. The subtype and the cache time have no effect
  // on the answer.
  RankModule.Ins.getRankList = (type, _subType, _cacheTime, callback) =>
    callback?.(GUILD_RANKINGS.includes(type) ? createGuildRanking() : createPlayerRanking());
}

/**
 * Returns a function, so the replacement is installed when the sample is opened and not when this
 * module is loaded.
 */
const tabData = (config: RankTabConfig) => () => {
  mockRankings();
  return config;
};

/**
 * The label counts in units of 10,000: the first step reads 1万 and the last one 10000万. The first
 * two steps are already received.
 */
const damageRewards = [10_000, 100_000, 1_000_000, 10_000_000, 100_000_000].map((damage, i) => ({
  targetDesc: `${damage / 10_000}万`,
  rewards: [
    { type: 1, code: 2, num: 20 * (i + 1) },
    { type: 3, code: 30000116, num: i + 1 },
  ],
  isReceive: i < 2,
}));
const REWARD_TAB = { viewType: ViewType.REWARD, rankType: Ranking.RankingTypeSeasonArenaDaily, titleStr: '每日结算' };

export default {
  CommonRankAndRewardPanel: (urlParams: URLSearchParams) => {
    mockRankings();
    setUpGuildWar(100);
    return { configName: urlParams.get('key') ?? 'GuajiRankView' };
  },
  CommonRankSubView: tabData(RankConfig.GuildWarRank[0]),
  CommonRankRewardSubView: tabData(REWARD_TAB),
  CommonRankRewardAndTopRewardView: tabData({ ...REWARD_TAB, getRewardList: () => damageRewards }),
  CommonRankShowRewardView: tabData({
    viewType: ViewType.SHOW_REWARD,
    titleStr: '奖励详情',
    titleBar: { title_01: '伤害', title_02: '奖励' },
    getRewardList: () => damageRewards,
  }),
} satisfies Samples;
