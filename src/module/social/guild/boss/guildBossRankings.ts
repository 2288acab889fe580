/*
 * Connects the guild bosses to the shared panel for rankings and rewards. Importing the module
 * registers two configurations: one with the damage ranking and the reward list, and one with the
 * reward list alone. The panel receives only the name of a configuration, so the opening functions
 * keep the chosen boss in openedBossId, where the callbacks of the tabs read it when they fetch
 * their content.
 */
import type { RewardList } from '#config/schema/entities';
import { toRecord } from '#config/schema/entities';
import { GuildTranscriptLO, GuildTranscriptRankingLO } from '#config/tables/guild';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import type { GetGuildTranscriptBossR_GuildTranscript_S2C } from '#proxy/GuildTranscriptProto';
import { PlayerModule } from '../../../player/PlayerModule';
import { addRankingTabs, type RankTabConfig, type ShowRewardRow } from '../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType as Page } from '../../rank/RankEnumType';
import { GuildTranscriptProxy } from '../GuildTranscriptProxy';

/** The boss whose ranking was opened last. */
let openedBossId = 1;

const [RANKING_CONFIG, REWARDS_CONFIG] = ['GuildTranscriptRank', 'GuildTranscriptReward'];

function openRankPanel(configName: string, bossId: number): void {
  // Has to be set before the panel opens, or the tabs could load the data of the boss that was
  // opened before.
  openedBossId = bossId;
  UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName });
}

/** Opens the damage ranking of a boss, current or beaten. */
export const openBossRanking = (bossId: number): void => openRankPanel(RANKING_CONFIG, bossId);

export const openBossRewards = (bossId: number): void => openRankPanel(REWARDS_CONFIG, bossId);

/**
 * Requests the boss afresh for the ranking tab. If the answer has no boss, the callback gets an
 * empty list and no own rank, together with the error. A player who hasn't hit the boss has no
 * entry, so selfRank is undefined for them too.
 */
const getCustomInfo: RankTabConfig['getCustomInfo'] = (callback) => {
  const onResponse = ({ err, boss }: GetGuildTranscriptBossR_GuildTranscript_S2C) => {
    const ranks = boss?.ranks ?? toList([]);
    const { playerId } = PlayerModule.Ins.playerInfo ?? {};
    callback({ err, ranks, selfRank: ranks.find(({ playerBaseInfo }) => playerBaseInfo?.playerId === playerId) });
  };
  GuildTranscriptProxy.Ins.GetGuildTranscriptBossRequest({ id: openedBossId }, [onResponse]);
};

const rewardRow = (targetDesc: string, reward: RewardList | undefined): ShowRewardRow => ({
  targetDesc,
  rewards: (reward?.triples ?? []).map(toRecord),
  isReceive: false,
});

/**
 * The first two rewards depend on the boss and stay empty if the table has no row for it. The rank
 * rewards come from the whole ranking table and are the same for each boss. A row for the ranks 4
 * to 10 is titled 第4~10名, while equal limits such as 1 and 1 give 第1名.
 */
function getRewardList(): ShowRewardRow[] {
  const row = GuildTranscriptLO.get(openedBossId);
  const rankRewards = Array.from(GuildTranscriptRankingLO.store.getValues(), ({ rankUpper, rankLower, rewards }) =>
    rewardRow(rankUpper === rankLower ? `第${rankUpper}名` : `第${rankUpper}~${rankLower}名`, rewards),
  );
  return [rewardRow('每次挑战', row?.challengeRewards), rewardRow('击败首领', row?.killRewards), ...rankRewards];
}

const rankingTab: RankTabConfig = {
  viewType: Page.RANK,
  tabTxt: '总伤害',
  rankTypeTxt: '伤害',
  decorateValueFunc: (value) => NumberFormatUtils.formatNumStyle1(value),
  getCustomInfo,
};
const rewardsTab: RankTabConfig = {
  viewType: Page.SHOW_REWARD,
  tabTxt: '奖励详情',
  titleStr: '奖励详情',
  titleBar: { title_01: '条件', title_02: '奖励' },
  getRewardList,
};

addRankingTabs(RANKING_CONFIG, [rankingTab, rewardsTab]);
addRankingTabs(REWARDS_CONFIG, [rewardsTab]);
