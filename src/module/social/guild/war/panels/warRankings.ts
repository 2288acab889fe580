import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildWarRiseType_Guild_Enum as Move, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs, type RankTabConfig } from '../../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType as Page } from '../../../rank/RankEnumType';
import { GuildWarModule } from '../GuildWarModule';

const ui = (name: string): string => `rank/ui/rank/${name}`;

/** Title pictures of the zones. */
const PLATES: { readonly [zone in Zone]: string } = {
  [Zone.Master]: ui('phb_img_xingyao1'),
  [Zone.Peak]: ui('phb_img_dianfeng1'),
};

const BADGES: { readonly [move in Move]?: string } = {
  [Move.Rise]: ui('gj_img_jinji'),
  [Move.Demotion]: ui('gj_img_taotai'),
};

const ownPlate = (): string | undefined => PLATES[GuildWarModule.Ins.zoneInfo?.warType as Zone];

const home = ({ guildBaseInfo }: CommonRankItem_GameDef_S2C): string => {
  const { serverName = '', fightCap = 0 } = guildBaseInfo ?? {};
  return `<color=542E2E>【${serverName}】\n  战力：${NumberFormatUtils.formatNumStyle1(fightCap)}</color>`;
};

const standing = (more: Partial<RankTabConfig>): RankTabConfig => ({
  viewType: Page.RANK,
  ...more,
  decorateRankTitleStr: () => (ownPlate() ? '' : '排行榜'),
  decorateRankTitleImg: () => ownPlate() ?? ui('phb_img_paihang'),
});

/** The server answers both rankings for the player's own zone. */
const standings = [
  standing({
    rankType: Ranking.RankingTypeGuildWarScore,
    tabTxt: '联盟排行',
    rankTypeTxt: '积分',
    decorateRichTextFunc: home,
    decorateRiseFunc: ({ additionInfo }) => BADGES[Number(additionInfo) as Move] ?? '',
  }),
  standing({ rankType: Ranking.RankingTypeGuildWarPlayer, tabTxt: '个人排行', rankTypeTxt: '破敌数' }),
];

const pay = (rankType: Ranking, tabTxt: string, titleStr: string): RankTabConfig => ({
  viewType: Page.REWARD,
  rankType,
  tabTxt,
  titleStr,
});

const ZONES = {
  GuildWarRank: [Ranking.RankingTypeGuildWarScore, Ranking.RankingTypeGuildWarPlayer],
  GuildWarRankPeak: [Ranking.RankingTypeGuildWarScorePeak, Ranking.RankingTypeGuildWarPlayerPeak],
} as const;

for (const [name, [guilds, players]] of Object.entries(ZONES))
  addRankingTabs(name, [...standings, pay(guilds, '联盟奖励', '联盟结算'), pay(players, '个人奖励', '个人结算')]);
