import { afterEach, beforeEach, expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { grant } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { rankOf } from '#sandbox/features/ranking/rankings';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';

let play: FeatureHarness;

beforeEach(async () => {
  play = createFeatureHarness((...players) => {
    for (const player of players) {
      advanceToStage(player, 70);
      raiseToLevel(player, 20);
      grant(player, [item('coal', 80)]);
    }
    openAllActivities(players[0].world);
  });
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const text = (name: string, within = 'panel'): string => play.find(within).find(name)!.getComponent(Label)!.string;
const place = () => `第${rankOf(play.player, Ranking.RankingTypeActivity23Player)}名`;

async function open(): Promise<void> {
  ActivityModule.Ins.openViewByCode(Code.ResourceRanking);
  await play.untilOpen('Actview23');
  await play.waitUntilIdle();
}

test('coal moves the player forward, and the view shows a lower rank when it opens again', async () => {
  await open();
  expect([text('itemRank'), text('lb_coal')]).toEqual(['未上榜', '80']);
  play.tap('ColorBtn');
  await play.untilOpen('Actview88UseView');
  await play.tapAndWait('btn_buy');
  await play.until('the player is ranked', () => text('itemRank') === place());
  expect([text('lb_coal'), text('lb_text', 'textNode')]).toEqual(['79', `飞了${text('itemnum')}！`]);
  const before = text('itemRank');
  const args = { code: Code.NationalExchange, jsonArgs: JSON.stringify({ num: 60 }) };
  play.otherClient.ask(DoCommonOperation_Activity_C2S, args);
  UIMgr.Ins.close('Actview23');
  await play.waitUntilIdle();
  await open();
  expect([text('itemRank') === before, text('itemRank'), play.errors]).toEqual([false, place(), []]);
});

test('the currency bar shows coal while the race is open, and money after it', async () => {
  UIMgr.Ins.openByName('ActEntranceView', UILayerType.View, { entrance: ACTIVITY_ENTRANCE.NATIONALDAY });
  await play.waitUntilIdle();
  const costs: number[] = [];
  const note = (_: unknown, [code]: [number]) => void costs.push(code);
  ActivityModule.Ins.addListener(ActivityModuleEventType.CHANGECOST, note, play);
  await open();
  UIMgr.Ins.close('Actview23');
  expect([costs[0], costs.at(-1)]).toEqual([Code.ResourceRanking, 0]);
});
