/*
 * Builds the tabs of the guild war rankings and registers them under two names when the module is
 * imported. The ranking tabs are shared and look up the player's zone in GuildWarModule whenever a
 * title is needed, while the reward tabs are created separately for each name.
 */
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildWarRiseType_Guild_Enum as Move, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs, type RankTabConfig } from '../../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType as Page } from '../../../rank/RankEnumType';
import { GuildWarModule } from '../GuildWarModule';

const uiPath = (name: string): string => `rank/ui/rank/${name}`;

/** Title pictures of the zones. */
const ZONE_TITLES: { readonly [zone in Zone]: string } = {
  [Zone.Master]: uiPath('phb_img_xingyao1'),
  [Zone.Peak]: uiPath('phb_img_dianfeng1'),
};

/**
 * Moves without an entry have no badge; the lookup below turns them into an empty path.
 */
const MOVE_BADGES: { readonly [move in Move]?: string } = {
  [Move.Rise]: uiPath('gj_img_jinji'),
  [Move.Demotion]: uiPath('gj_img_taotai'),
};

/**
 * Gives undefined while zoneInfo is missing or its type has no picture, which makes the ranking
 * tabs fall back to the general title.
 */
const getOwnZoneTitle = (): string | undefined => ZONE_TITLES[GuildWarModule.Ins.zoneInfo?.warType as Zone];

/**
 * A guild without base info still gets a text, with empty brackets and a strength of 0.
 */
const serverAndStrengthText = ({ guildBaseInfo }: CommonRankItem_GameDef_S2C): string => {
  const { serverName = '', fightCap = 0 } = guildBaseInfo ?? {};
  return `<color=542E2E>【${serverName}】\n  战力：${NumberFormatUtils.formatNumStyle1(fightCap)}</color>`;
};

const rankingTab = (tabOptions: Partial<RankTabConfig>): RankTabConfig => ({
  viewType: Page.RANK,
  ...tabOptions,
  // Text and picture complement each other: with a known zone the picture carries the title and
  // the text is empty, otherwise the text stands on the general picture.
  decorateRankTitleStr: () => (getOwnZoneTitle() ? '' : '排行榜'),
  decorateRankTitleImg: () => getOwnZoneTitle() ?? uiPath('phb_img_paihang'),
});

/**
 * Tabs for the ranking of guilds and the ranking of players. Both zones use the same tabs, because the server always
 * sends the ranking of the player's own zone.
 */
const rankingTabs = [
  rankingTab({
    rankType: Ranking.RankingTypeGuildWarScore,
    tabTxt: '联盟排行',
    rankTypeTxt: '积分',
    decorateRichTextFunc: serverAndStrengthText,
    // A missing additionInfo becomes NaN, which matches no move, so the result is an empty path.
    decorateRiseFunc: ({ additionInfo }) => MOVE_BADGES[Number(additionInfo) as Move] ?? '',
  }),
  rankingTab({ rankType: Ranking.RankingTypeGuildWarPlayer, tabTxt: '个人排行', rankTypeTxt: '破敌数' }),
];

const rewardTab = (rankType: Ranking, tabTxt: string, titleStr: string): RankTabConfig => ({
  viewType: Page.REWARD,
  rankType,
  tabTxt,
  titleStr,
});

/**
 * The order in each pair matters, because the loop below takes the guild ranking first and the
 * player ranking second.
 */
const REWARD_RANKINGS = {
  GuildWarRank: [Ranking.RankingTypeGuildWarScore, Ranking.RankingTypeGuildWarPlayer],
  GuildWarRankPeak: [Ranking.RankingTypeGuildWarScorePeak, Ranking.RankingTypeGuildWarPlayerPeak],
} as const;

for (const [name, [guilds, players]] of Object.entries(REWARD_RANKINGS))
  addRankingTabs(name, [
    ...rankingTabs,
    rewardTab(guilds, '联盟奖励', '联盟结算'),
    rewardTab(players, '个人奖励', '个人结算'),
  ]);
