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
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { rankOf } from '#sandbox/features/ranking/rankings';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((...players) => {
    for (const player of players) {
      advanceToStage(player, 70);
      raiseToLevel(player, 20);
      grant(player, [item('coal', 80)]);
    }
    openAllActivities(players[0].world);
  });
  await game.waitUntilIdle();
});
afterEach(() => game.end());

const textOf = (name: string, parentName = 'panel'): string =>
  game.find(parentName).find(name)!.getComponent(Label)!.string;
const rankText = () => `第${rankOf(game.player, Ranking.RankingTypeActivity23Player)}名`;

async function openRace(): Promise<void> {
  ActivityModule.Ins.openViewByCode(Code.ResourceRanking);
  await game.waitUntilOpen('Actview23');
  await game.waitUntilIdle();
}

test('coal moves the player forward, and the view shows a lower rank when it opens again', async () => {
  await openRace();
  expect([textOf('itemRank'), textOf('lb_coal')]).toEqual(['未上榜', '80']);
  game.tap('ColorBtn');
  await game.waitUntilOpen('Actview88UseView');
  await game.tapAndWait('btn_buy');
  await game.waitUntil('the player is ranked', () => textOf('itemRank') === rankText());
  expect([textOf('lb_coal'), textOf('lb_text', 'textNode')]).toEqual(['79', `飞了${textOf('itemnum')}！`]);
  const before = textOf('itemRank');
  const args = { code: Code.NationalExchange, jsonArgs: JSON.stringify({ num: 60 }) };
  game.otherClient.ask(DoCommonOperation_Activity_C2S, args);
  UIMgr.Ins.close('Actview23');
  await game.waitUntilIdle();
  await openRace();
  expect([textOf('itemRank') === before, textOf('itemRank'), game.errors]).toEqual([false, rankText(), []]);
});

test('the currency bar shows coal while the race is open, and money after it', async () => {
  UIMgr.Ins.openByName('ActEntranceView', UILayerType.View, { entrance: ACTIVITY_ENTRANCE.NATIONALDAY });
  await game.waitUntilIdle();
  const costs: number[] = [];
  const recordCost = (_: unknown, [code]: [number]) => void costs.push(code);
  ActivityModule.Ins.addListener(ActivityModuleEventType.CHANGECOST, recordCost, game);
  await openRace();
  UIMgr.Ins.close('Actview23');
  expect([costs[0], costs.at(-1)]).toEqual([Code.ResourceRanking, 0]);
});
