import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { CommonRankAndRewardPanel } from './CommonRankAndRewardPanel';

import { RankModule } from './RankModule';
import { getRewardTierAt, getRewardTierRows } from './rewardTiers';

let harness: FeatureHarness;

beforeEach(async () => {
  harness = createFeatureHarness((player, other) => {
    campaignState(player).sectionId = 900;
    campaignState(other).sectionId = 901;
  });
  UIMgr.Ins.open(CommonRankAndRewardPanel, UILayerType.View, { configName: 'GuajiRankView' });
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const getLabelText = (node: string, name: string) => harness.find(node).find(name)!.getComponent(Label)!.string;
const getListRows = () => harness.find('content').getComponent(ScrollerListComponent)!.dataProvider;
const selectTab = (index: number) =>
  UIMgr.Ins.getView(CommonRankAndRewardPanel)!.component('tabs', TabBarComponent).setIndex(index);

test("shows the leader on the sofa, and opens a player's info when their entry is tapped", async () => {
  expect([getLabelText('rank1', 'nameTxt'), getLabelText('rank1', 'valueTxt')]).toEqual([
    `冒险者${harness.otherPlayer.id}`,
    '第901关',
  ]);
  expect([getLabelText('selfRank', 'valueTxt'), getListRows().length]).toEqual(['900关', 97]);
  await harness.tapAndWait(harness.find('rank1').find('touchNode')!);
  expect(harness.isOpen('OtherPlayerInfoPanel')).toBe(true);
  UIMgr.Ins.close('OtherPlayerInfoPanel');
  await harness.tapAndWait('selfRank');
  expect(harness.isOpen('PlayerInfoPanel')).toBe(true);
});

test('shows the tab that was selected last, even after late answers or a lost connection', async () => {
  harness.network.isStalled = true;
  selectTab(1);
  selectTab(0);
  selectTab(1);
  RankModule.Ins.clearLocalRankList(Ranking.RankingTypeHangUpSection);
  selectTab(0);
  harness.network.isStalled = false;
  await harness.waitUntilIdle();
  expect(getLabelText('selfRank', 'valueTxt')).toBe('900关');

  harness.network.isStalled = true;
  RankModule.Ins.clearLocalRankList(Ranking.RankingTypeFightCap);
  selectTab(1);
  harness.network.breakConnections();
  harness.network.isStalled = false;
  harness.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await harness.waitUntilIdle();
  expect([getLabelText('selfRank', 'keyTxt'), getListRows().length]).toEqual(['战力', 97]);
});

test('clears the cached rankings when another player signs in', () => {
  expect(RankModule.Ins.getLocalRankList(Ranking.RankingTypeHangUpSection)?.selfRank?.rank).toBe(2);
  harness.enter(harness.otherPlayer);
  expect(RankModule.Ins.getLocalRankList(Ranking.RankingTypeHangUpSection)).toBeUndefined();
});

test("finds the rewards for each rank, and none for players who aren't ranked", () => {
  const type = Ranking.RankingTypeSeasonArenaDaily;
  const tiers = getRewardTierRows(type).map(({ index, rewardInfo: { rankUpper, rankLower } }) => [
    index,
    rankUpper,
    rankLower,
  ]);
  expect([tiers[0], tiers[3], tiers.at(-1)]).toEqual([
    [0, 1, 1],
    [3, 4, 10],
    [7, 151, 9999],
  ]);
  expect([0, 4, 250].map((rank) => getRewardTierAt(type, rank)?.rankUpper)).toEqual([undefined, 4, 151]);
});
