/*
 * Plays the detail and purchase windows through a whole game harness: the tests tap real nodes and
 * then compare the bag, the wallet and the open windows. Each test gets its own game, which is
 * ended afterwards. The helpers at the top open the window for one item and repeat the two taps of
 * a sale.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EntityActionType } from '#component/item/entities';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { WayLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { formatDateTime } from '#core/time/timeTexts';
import { DAY } from '#define/Time';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { UILayerType } from '#extension/view/layers';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { WalletModule } from '../../wallet/WalletModule';
import { BagModule } from '../BagModule';
import { ItemBuyView, type ItemPurchase } from './ItemBuyView';
import { ItemDetailView } from './ItemDetailView';
import { WayItem } from './WayItem';

const BONE = 30000101;
/**
 * Amount of currency 2 expected for one bone, so the sale of five has to add 5 * 200 = 1000.
 */
const PRICE = 200;

let game: FeatureHarness;
beforeEach(async () => {
  game = createFeatureHarness();
  // The tests start only when the game has nothing left to do.
  await game.waitUntilIdle();
});
afterEach(() => {
  game.end();
  // Removes the spies on the jump manager and the table row, which would otherwise affect later
  // tests.
  vi.restoreAllMocks();
});

async function showBones(): Promise<void> {
  EntityDataLoader.Ins.getDataLoaderByTypeCode(3, BONE)?.showDetails(EntityActionType.Detial);
  await game.waitUntilOpen('ItemDetailView');
  game.step(0.5);
}

/**
 * Looks the view up on each call, so the helpers also work after the window has been opened again.
 */
const findViewNode = (name: string) => UIMgr.Ins.getView(ItemDetailView)!.node(name);
const findSellButton = () => findViewNode('btn_left').getComponent(GameButton)!;

function sell(num: number): void {
  game.step(0.2);
  // The first tap only reveals the sale part. After a failed sale it can still be visible, and
  // then this tap would already send a request.
  if (!findViewNode('gp_sell').active) game.tap(findViewNode('btn_left'));
  findViewNode('mult_opt_group').getComponent(MultOptGroup)!.num = num;
  game.tap(findViewNode('btn_left'));
}

test('items are sold in two steps, and a failed sale can be repeated', async () => {
  const [gold, boneCount] = [WalletModule.Ins.getCurrency(2), BagModule.Ins.getItemNumByID(BONE)];
  await showBones();
  game.tap(findViewNode('btn_left'));
  // The first tap must not sell anything.
  expect(BagModule.Ins.getItemNumByID(BONE)).toBe(boneCount);
  // The item is shown a second time while the sale part is open. The next tap is again expected to
  // reveal the chooser, not to sell.
  await showBones();
  game.tap(findViewNode('btn_left'));
  const chooser = findViewNode('mult_opt_group').getComponent(MultOptGroup)!;
  chooser.num = 5;
  // An update with an unchanged amount arrives while the player is choosing. It must neither hide
  // the sale part nor reset the 5.
  BagModule.Ins.updateItemInfo([{ code: BONE, num: boneCount }]);
  expect([findViewNode('gp_sell').active, chooser.num], 'after an update of the item').toEqual([true, 5]);
  game.tap(findViewNode('btn_left'));
  await game.waitUntilOpen('CommonRewardView');
  expect(findViewNode('gp_sell').active).toBe(false);
  expect(BagModule.Ins.getItemNumByID(BONE)).toBe(boneCount - 5);
  UIMgr.Ins.close('CommonRewardView');
  expect(WalletModule.Ins.getCurrency(2)).toBe(gold + 5 * PRICE);

  BagModule.Ins.updateItemInfo([{ code: BONE, num: 999 }]);
  // The sale fails once through a delivered answer and once through a broken connection. Both have
  // to leave the button usable and the 999 bones in the bag.
  for (const fail of [() => game.network.deliver(), () => game.network.breakConnections()]) {
    // Holds the request back, so that the busy state between the tap and the answer can be
    // checked.
    game.network.isStalled = true;
    sell(999);
    expect(findSellButton().isBusy, 'while the request is pending').toBe(true);
    game.network.isStalled = false;
    fail();
    expect([findSellButton().enabled, BagModule.Ins.getItemNumByID(BONE)]).toEqual([true, 999]);
  }
  // When the item is gone from the bag, its window has to close without a tap.
  BagModule.Ins.removeItem({ code: BONE, num: 999 });
  expect(UIMgr.Ins.isOpen(ItemDetailView), 'after the last one was sold').toBe(false);
});

test('the details of an expiring item show its expiry time and let the player use it', async () => {
  const [hourglass, now] = [30000162, game.player.now];
  // The stack that expires first is listed second, so the expected label proves that the earliest
  // time is shown, not that of the first stack.
  BagModule.Ins.updateItemInfo([
    { code: hourglass, num: 2, expiredDt: now + 2 * DAY },
    { code: hourglass, num: 1, expiredDt: now + DAY },
  ]);
  JumpMgr.Ins.jumpTo('ItemDetailView', { data: { type: 3, code: hourglass } });
  await game.waitUntilOpen('ItemDetailView');
  game.step(0.5);
  expect(findViewNode('lb_dt').getComponent(Label)!.string).toBe(`${formatDateTime(now + DAY)} 到期`);
  game.tap(findViewNode('btn_right'));
  await game.waitUntilOpen('BagNonselectableItemUsePanel');
});

test('a source opens its module with the parameters of its table row', async () => {
  // Gives the first source known parameters. They are text in the table and have to reach the jump
  // as an object.
  vi.spyOn(WayLO.store.getValues()[0], 'params', 'get').mockReturnValue('{"page":2}');
  await showBones();
  // Installed after the window is open, so it records just the jump of the tapped board. The
  // returned `true` stands for a successful jump, and no module is really opened.
  const jumpSpy = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  await game.tapAndWait(findViewNode('btn_source'));
  const [way] = findViewNode('list_ways').getComponentsInChildren(WayItem);
  game.tap(way.node.find('btn_go')!);
  expect(jumpSpy.mock.calls).toEqual([[WayLO.store.getValues()[0].moduleId, { page: 2 }]]);
});

test.each([
  ['a currency', [1, 2, 1e9]],
  ['an item', [3, BONE, 1e9]],
] as const)(
  "when the player doesn't have enough of %s, its sources are shown and it can't be sold",
  async (_, price) => {
    // The price of 1e9 is more than the player has. The check returns false and also opens the
    // details of what is lacking.
    expect(EntityDataLoader.Ins.checkEnough([price], true, EntityGetWayType.Panel)).toBe(false);
    await game.waitUntilOpen('ItemDetailView');
    expect([findViewNode('gp_ways').active, findViewNode('btn_left').active]).toEqual([true, false]);
  },
);

test('links to unknown entities open nothing', async () => {
  const names = ['ItemDetailView', 'ItemSimpleDetailView', 'ItemSimpleDetailView_Box'];
  for (const name of names) {
    // The first link has a known type with an unknown code, the second an unknown type. Each is
    // tried with all three views.
    for (const data of [
      { type: 3, code: 1 },
      { type: 77, code: 1 },
    ]) {
      JumpMgr.Ins.jumpTo(name, { data });
      await game.waitForLoading();
      expect(game.isOpen(name)).toBe(false);
    }
  }
  // The links also have to be rejected without logging an error.
  expect(game.errors).toEqual([]);
});

test('an exchange uses the chosen number, within its limits and only if the player can pay', async () => {
  const purchases: unknown[] = [];
  const purchase: ItemPurchase = {
    rewards: [[3, BONE, 2]],
    costs: [[1, 1, 400]],
    canMaxBuyCount: 3,
    hasBuyCount: 0,
    btnLabel: '兑换',
    costTip: '兑换消耗',
    limitTip: '剩余兑换次数3',
    ext: { id: 4, activityCode: 89 },
    buyFunc: (...values) => void purchases.push(values),
  };
  UIMgr.Ins.open(ItemBuyView, UILayerType.View, purchase);
  await game.waitUntilOpen('ItemBuyView');
  game.step(0.5);
  const chooser = game.find('mult_opt_group').getComponent(MultOptGroup)!;
  chooser.num = 50;
  // With 3 purchases allowed and none made, 50 is cut down to 3.
  expect(chooser.num).toBe(3);
  game.tap('btn_ope');
  // Three exchanges cost 3 * 400 = 1200, more than the player can pay, so nothing is bought and
  // the window stays open.
  expect([purchases, game.isOpen('ItemBuyView')]).toEqual([[], true]);
  chooser.num = 2;
  game.tap('btn_ope');
  // Two cost 800, which is affordable. The callback gets the number and the unchanged `ext`, and
  // the window closes.
  expect([purchases, game.isOpen('ItemBuyView')]).toEqual([[[2, purchase.ext]], false]);
});
