import { afterEach, beforeEach, expect, test } from 'vitest';
import { thing } from '#content/tables/things';
import { GameButton } from '#extension/component/GameButton';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { happened } from '#sandbox/deeds';
import { advance } from '#sandbox/features/campaign/stages';
import { raise } from '#sandbox/features/player/playerInfo';
import { amountOf } from '#sandbox/trade';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { BagModule } from '../../bag/BagModule';
import { MainBtnConfig } from '../../hangUp/home/MainBtnConfig';
import { ActivityModule } from './ActivityModule';

let play: FeaturePlay;
beforeEach(() => {
  play = playFeature((player) => {
    advance(player, 30);
    raise(player, 20);
  });
});
afterEach(() => play.end());

const does = (deed: Deed, times: number) => {
  play.player.world.transact(() => happened(play.player, deed, times));
  play.step();
};
const buttons = () =>
  play
    .find('list')
    .getComponentsInChildren(GameButton)
    .filter(({ node }) => node.name === 'ColorBtn' && node.activeInHierarchy);

test('what is done is claimed by a tap, and paid once on both sides', async () => {
  await play.calm();
  expect(MainBtnConfig.isShown('CYCLE_ACTIVITY')).toBe(true);
  ActivityModule.Ins.openViewByCode(Code.MonthCommonTask);
  await play.untilOpen('ActEntranceView');
  await play.calm();
  const [type, coin] = thing('coin');
  const coins = () => [BagModule.Ins.getItemNumByID(coin), amountOf(play.player, type, coin)];
  const before = coins();
  does(Deed.ReceiveHangUpRewardTimes, 9);
  await play.calm();
  play.tapTwice(buttons()[0].node);
  await play.untilOpen('CommonRewardView');
  play.tap('sure_btn');
  await play.calm();
  expect(coins()).toEqual(before.map((num) => num + 2));
  const taken = ActivityModule.Ins.getData(Code.MonthCommonTask)?.tasks.filter(({ isTarget }) => isTarget);
  expect([taken?.length, play.told, play.errors]).toEqual([1, [], []]);
});
