import { expect, test } from 'vitest';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { DAY } from '#define/Time';
import { designWidth } from '#engine/frame/designSize';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { SwapCode } from '#rules/activities/swaps';
import { grant } from '#sandbox/common/trade';
import { openAll } from '#sandbox/features/activity/runs';
import { advance } from '#sandbox/features/campaign/stages';
import { raise } from '#sandbox/features/player/playerInfo';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { ActivityModule } from '../common/ActivityModule';
import { hasLookedIn } from './lookIn';
import { currenciesOf, swapsOf } from './swaps';

const grantAll = (game: FeaturePlay, code: SwapCode, num: number) =>
  game.player.world.transact(() =>
    grant(
      game.player,
      currenciesOf(swapsOf(code)).map(([type, code]) => [type, code, num]),
    ),
  );

test('what is left over calls the player once a day to where it pays for something', async () => {
  const game = playFeature((player) => {
    advance(player, 241);
    raise(player, 20);
    openAll(player.world);
  });
  await game.calm();
  grantAll(game, Code.ItemExchange, 5_000);
  const isLit = () => NoticeMgr.Ins.isLit(NoticeType.makeActivityType(Code.ItemExchange));
  await game.until('the dot is lit', isLit);
  ActivityModule.Ins.openViewByCode(Code.ItemExchange);
  await game.calm();
  expect([isLit(), hasLookedIn()]).toEqual([false, true]);
  game.clock.step(DAY * 1000);
  expect(hasLookedIn()).toBe(false);
  game.end();
});

test('the purse of somebody rich stays on the board of the stall', async () => {
  const game = playFeature((player) => {
    advance(player, 60);
    openAll(player.world);
  });
  await game.calm();
  grantAll(game, Code.ExchangeShop1122, 9_000);
  ActivityModule.Ins.openViewByCode(Code.ExchangeShop1122);
  await game.calm();
  expect(currenciesOf(swapsOf(Code.ExchangeShop1122)).length).toBe(3);
  expect(game.find('board').worldRect().width).toBeLessThan(designWidth);
  game.end();
});
