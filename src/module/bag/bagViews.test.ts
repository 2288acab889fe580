import { afterEach, beforeEach, expect, test } from 'vitest';
import { BaseItem } from '#component/item/BaseItem';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { UIMgr } from '#core/manager/UIMgr';
import type { BasePanel } from '#core/view/BasePanel';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { toHeroInfo } from '#sandbox/features/heroes/hero';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { CommonModule } from '../common/CommonModule';
import { WalletModule } from '../wallet/WalletModule';
import type { BagEntry } from './BagItem';
import type { BoxChoice } from './BagItemUseComp';
import { BagItemUseView } from './BagItemUseView';
import { BagModule } from './BagModule';
import { BagNonselectableItemUsePanel } from './BagNonselectableItemUsePanel';
import { BAG_ITEM_TYPE } from './BagSelecter';
import { BagView } from './BagView';
import { ItemDetailView } from './detail/ItemDetailView';

const BONE = 30000101;
const FOOD_BAG = 30000117;
const HERO_CHOICE_BOX = 30000167;
const HERO_SHARD = 31000004;
const OTHER_SHARD = 31000005;

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) =>
    grant(player, [
      [3, FOOD_BAG, 5],
      [3, HERO_CHOICE_BOX, 2],
      [3, HERO_SHARD, 50],
      [3, OTHER_SHARD, 30],
    ]),
  );
  await openBag();
});
afterEach(() => game.end());

async function openBag(): Promise<void> {
  await game.waitUntilOpen('HangUpView');
  CommonModule.Ins.switchMainState(Module.Bag);
  await game.waitUntilIdle();
}

const bag = () => UIMgr.Ins.getView(BagView)!;
const list = () => bag().component('list_items', ScrollerListComponent);
const getOwnedAmount = (code: number) => BagModule.Ins.getItemNumByID(code);

async function selectItem(tab: BAG_ITEM_TYPE, code: number): Promise<void> {
  bag().component('tabs', TabBarComponent).setIndex(tab);
  await game.waitForLoading();
  const index = (list().dataProvider as BagEntry[]).findIndex((entry) => entry.code === code);
  list().scrollToIndex(index);
  await game.waitForLoading();
  game.tap(list().getItemByIndex(index)!);
}

const getSelectedAmount = () => bag().component('chosen_item', BaseItem).loader?.num;
const getListedCodes = () => (list().dataProvider as BagEntry[]).map(({ code }) => code);

/** Uses or combines `num` of the chosen stack, then closes the reward view. */
async function useSelected(num: number): Promise<void> {
  game.tap(bag().node('btn_use'));
  await game.waitUntilOpen('BagNonselectableItemUsePanel');
  game.step(0.5);
  game.find('optGroup').getComponent(MultOptGroup)!.num = num;
  game.tap('useBtn');
  await game.waitUntilOpen('CommonRewardView');
  expect(game.isOpen('BagNonselectableItemUsePanel')).toBe(false);
  UIMgr.Ins.close('CommonRewardView');
  await game.waitForLoading();
}

test('the bag shows used, combined and sold items at once, and the same after a reload', async () => {
  const getGold = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
  const goldBefore = getGold();
  await selectItem(BAG_ITEM_TYPE.GIFT, FOOD_BAG);
  await useSelected(2);
  expect([getSelectedAmount(), getOwnedAmount(FOOD_BAG)]).toEqual([3, 3]);
  expect(getGold()).toBeGreaterThan(goldBefore);
  await useSelected(3);
  expect(getListedCodes()).not.toContain(FOOD_BAG);

  await selectItem(BAG_ITEM_TYPE.CHIP, HERO_SHARD);
  expect(getListedCodes().slice(0, 2)).toEqual([HERO_SHARD, OTHER_SHARD]);
  await useSelected(1);
  // The same stack stays selected, although another stack has moved in front of it.
  expect([getListedCodes().slice(0, 2), getSelectedAmount()]).toEqual([[OTHER_SHARD, HERO_SHARD], 20]);

  await selectItem(BAG_ITEM_TYPE.ITEM, BONE);
  game.tap(bag().node('btn_detail'));
  await game.waitUntilOpen('ItemDetailView');
  game.step(0.5);
  const details = UIMgr.Ins.getView(ItemDetailView)!;
  game.tap(details.node('btn_left'));
  game.step(0.2);
  details.component('mult_opt_group', MultOptGroup).num = 5;
  game.tap(details.node('btn_left'));
  await game.waitUntilOpen('CommonRewardView');
  expect(getSelectedAmount()).toBe(15);

  const remainingAmounts = [FOOD_BAG, HERO_SHARD, BONE].map(getOwnedAmount);
  game.enter();
  await openBag();
  expect([FOOD_BAG, HERO_SHARD, BONE].map(getOwnedAmount)).toEqual(remainingAmounts);
  expect(game.errors).toEqual([]);
});

test('a choice box gives the chosen content', async () => {
  await selectItem(BAG_ITEM_TYPE.GIFT, HERO_CHOICE_BOX);
  game.tap(bag().node('btn_use'));
  await game.waitUntilOpen('BagItemUseView');
  game.step(0.5);
  const choices = game.find('list_choices').getComponent(ScrollerListComponent)!;
  const { entity } = (choices.dataProvider as BoxChoice[])[1];
  game.tap(choices.getItemByIndex(1)!);
  game.tap(UIMgr.Ins.getView(BagItemUseView)!.node('btn_use'));
  await game.waitUntilOpen('CommonRewardView');
  expect(toHeroInfo(game.player).heroList.at(-1)?.code).toBe(entity.code);
  expect(getSelectedAmount()).toBe(1);
});

test('after a request error or a lost connection nothing has changed, and the buttons work again', async () => {
  const views = [
    [FOOD_BAG, BagNonselectableItemUsePanel, 'useBtn'],
    [HERO_CHOICE_BOX, BagItemUseView, 'btn_use'],
  ] as const;
  for (const [code, view, name] of views) {
    await selectItem(BAG_ITEM_TYPE.GIFT, code);
    game.tap(bag().node('btn_use'));
    await game.waitUntilOpen(view.name);
    game.step(0.5);
    const button = UIMgr.Ins.getView<BasePanel>(view)!.getButton(name);
    const num = getOwnedAmount(code);
    for (const fail of [() => grant(game.player, [[3, code, -num]]), () => game.network.breakConnections()]) {
      game.network.isStalled = true;
      game.tap(button.node);
      expect(button.isBusy, 'while the request is pending').toBe(true);
      fail();
      game.network.isStalled = false;
      await game.waitUntil('the button is enabled again', () => !button.isBusy);
      expect([getOwnedAmount(code), game.isOpen(view.name)]).toEqual([num, true]);
    }
    game.connect();
    UIMgr.Ins.close(view);
    await game.waitForLoading();
  }
});
