import { expect, test } from 'vitest';
import { designWidth } from '#engine/frame/designSize';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { grant } from '#sandbox/common/trade';
import { openAll } from '#sandbox/features/activity/runs';
import { advance } from '#sandbox/features/campaign/stages';
import { playFeature } from '#test/harness/playFeature';
import { ActivityModule } from '../common/ActivityModule';
import { currenciesOf, swapsOf } from './swaps';

test('the purse of somebody rich stays on the board of the stall', async () => {
  const game = playFeature((player) => {
    advance(player, 60);
    openAll(player.world);
  });
  await game.calm();
  const currencies = currenciesOf(swapsOf(Code.ExchangeShop1122));
  game.player.world.transact(() =>
    grant(
      game.player,
      currencies.map(([type, code]) => [type, code, 9_000]),
    ),
  );
  ActivityModule.Ins.openViewByCode(Code.ExchangeShop1122);
  await game.calm();
  expect(currencies.length).toBe(3);
  expect(game.find('board').worldRect().width).toBeLessThan(designWidth);
  game.end();
});
