import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { progress } from '#sandbox/features/campaign/progress';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { CommonRankAndRewardPanel } from './CommonRankAndRewardPanel';

import { RankModule } from './RankModule';
import { ownTier, rewardRows } from './rewardTiers';

let play: FeatureHarness;

beforeEach(async () => {
  play = createFeatureHarness((player, other) => {
    progress(player).sectionId = 900;
    progress(other).sectionId = 901;
  });
  UIMgr.Ins.open(CommonRankAndRewardPanel, UILayerType.View, { configName: 'GuajiRankView' });
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const textIn = (node: string, name: string) => play.find(node).find(name)!.getComponent(Label)!.string;
const rows = () => play.find('content').getComponent(ScrollerListComponent)!.dataProvider;
const tab = (index: number) =>
  UIMgr.Ins.getView(CommonRankAndRewardPanel)!.component('tabs', TabBarComponent).setIndex(index);

test("shows the leader on the sofa, and opens a player's info when their entry is tapped", async () => {
  expect([textIn('rank1', 'nameTxt'), textIn('rank1', 'valueTxt')]).toEqual([`冒险者${play.other.id}`, '第901关']);
  expect([textIn('selfRank', 'valueTxt'), rows().length]).toEqual(['900关', 97]);
  await play.tapAndWait(play.find('rank1').find('touchNode')!);
  expect(play.isOpen('OtherPlayerInfoPanel')).toBe(true);
  UIMgr.Ins.close('OtherPlayerInfoPanel');
  await play.tapAndWait('selfRank');
  expect(play.isOpen('PlayerInfoPanel')).toBe(true);
});

test('shows the tab that was selected last, even after late answers or a lost connection', async () => {
  play.network.isStalled = true;
  tab(1);
  tab(0);
  tab(1);
  RankModule.Ins.clearLocalRankList(Ranking.RankingTypeHangUpSection);
  tab(0);
  play.network.isStalled = false;
  await play.waitUntilIdle();
  expect(textIn('selfRank', 'valueTxt')).toBe('900关');

  play.network.isStalled = true;
  RankModule.Ins.clearLocalRankList(Ranking.RankingTypeFightCap);
  tab(1);
  play.network.cut();
  play.network.isStalled = false;
  play.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await play.waitUntilIdle();
  expect([textIn('selfRank', 'keyTxt'), rows().length]).toEqual(['战力', 97]);
});

test('clears the cached rankings when another player signs in', () => {
  expect(RankModule.Ins.getLocalRankList(Ranking.RankingTypeHangUpSection)?.selfRank?.rank).toBe(2);
  play.enter(play.other);
  expect(RankModule.Ins.getLocalRankList(Ranking.RankingTypeHangUpSection)).toBeUndefined();
});

test("finds the rewards for each rank, and none for players who aren't ranked", () => {
  const type = Ranking.RankingTypeSeasonArenaDaily;
  const tiers = rewardRows(type).map(({ index, rewardInfo: { rankUpper, rankLower } }) => [
    index,
    rankUpper,
    rankLower,
  ]);
  expect([tiers[0], tiers[3], tiers.at(-1)]).toEqual([
    [0, 1, 1],
    [3, 4, 10],
    [7, 151, 9999],
  ]);
  expect([0, 4, 250].map((rank) => ownTier(type, rank)?.rankUpper)).toEqual([undefined, 4, 151]);
});
