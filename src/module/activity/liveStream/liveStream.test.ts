/*
 * Plays the live stream's view against a sandbox with two players: buying, refreshing, using a
 * dish, and watching what the other player does. Each test starts with the stream open and idle.
 * The tests tap nodes or call offers directly, wait for a condition or for the game to become
 * idle, and then compare the amounts the player owns, the texts on the screen and the recorded
 * errors. The last test opens and closes the view repeatedly to find anything that it leaves
 * behind.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { nextDay } from '#define/days';
import { Emitter } from '#engine/base/Emitter';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { TimeMgr } from '#extension/time/TimeMgr';
import {
  EActivityType_Activity_Enum as Code,
  DoCommonOperation_Activity_C2S,
  GetCommonActivityInfo_Activity_C2S,
  type GetCommonActivityInfoR_Activity_S2C,
} from '#proxy/ActivityProto';
import { goodsKeyOf } from '#rules/activities/liveStream';
import type { DataOf } from '#rules/activities/types';
import { amountOf, type EntityTriple, grant } from '#sandbox/common/trade';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { heapInUse } from '#test/bench/memory';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { priceOf } from '../../common/offer/Offer';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';
import { GIFTS } from './liveGifts';
import { createRefreshOffer, getStreamGoods } from './liveGoods';

const CODE = Code.LiveRefreshShop;
const VIEW = 'ActViewLiveStream';

let game: FeatureHarness;
beforeEach(async () => {
  // Runs before the stream is opened. Both players get the same stage, level and diamonds, because
  // the second one buys goods as well.
  game = createFeatureHarness((player, other) => {
    // Raises the daily limit of refreshes.
    Object.assign(rowsOf(CODE)[1], { 1: 1000 });
    openAllActivities(player.world);
    for (const each of [player, other]) {
      advanceToStage(each, 30);
      raiseToLevel(each, 20);
      grant(each, [diamonds(1_000_000)]);
    }
  });
  await openStream();
});
afterEach(() => game.end());

async function openStream(): Promise<void> {
  await game.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(CODE);
  await game.waitUntilOpen(VIEW);
  await game.waitUntilIdle();
}

/**
 * Reads only type and code, so rewards and prices can be passed as they are. The amount in the
 * triple is ignored: diamonds(1) gives the whole balance.
 */
const ownedAmount = ([type, code]: EntityTriple) => amountOf(game.player, type, code);
/** Advances by a tenth of a second in a single step. */
const coarseStep = () => {
  // Delivers before the step so that it works with the latest answers, and again afterwards for
  // what was sent during the step. The clock counts milliseconds and the engine seconds, so both
  // advance by the same time.
  game.network.deliver();
  game.clock.step(100);
  engine.step(0.1);
  game.network.deliver();
};
/** Searches only this view, because other views may have a node of the same name. */
const find = (name: string) => UIMgr.Ins.getView(VIEW)!.root!.find(name)!;
const selectedGoodsName = () => find('lb_item_name').getComponent(Label)!.string;
const currentGoods = () => getStreamGoods().map(({ reward: [goods] }) => goods);
const waitUntilPortersLeave = () =>
  game.waitUntil('the dogs have carried the goods and left', () => !find('porters').active);

test('two quick taps buy the selected goods once and keep them selected', async () => {
  await game.tapAndWait(find('goods_row').children[2]);
  const name = selectedGoodsName();
  const { reward, offer } = getStreamGoods()[2];
  // Holds three amounts in this order: the goods, the dish that comes with them, and the currency
  // of the price. A second purchase would show up below as twice the goods, two dishes and twice
  // the price.
  const before = [...reward, ...priceOf(offer)].map(ownedAmount);
  game.tapTwice(find('btn_ope'));
  await game.waitUntilIdle();
  const [[, , num], [, , price]] = [reward[0], priceOf(offer)[0]];
  expect([...reward, ...priceOf(offer)].map(ownedAmount)).toEqual([before[0] + num, before[1] + 1, before[2] - price]);
  expect([game.isOpen('CommonRewardView'), selectedGoodsName()]).toEqual([true, name]);
  expect(game.errors).toEqual([]);
});

/** Taps without waiting for answers or animations. */
function tapNow(node: Node): void {
  const { x, y, width, height } = node.worldRect();
  pointer.down(x + width / 2, y + height / 2);
  game.step(0.1);
  pointer.up(x + width / 2, y + height / 2);
  game.step(0.1);
}

test.each([
  ['a refresh', () => game.tapTwice(find('btn_refresh'))],
  [
    'midnight',
    () => {
      // The clock runs in milliseconds while nextDay works in seconds. One hour before midnight
      // the step is 3,600,000.
      const now = game.clock.now();
      game.clock.step(nextDay(now / 1000) * 1000 - now);
    },
  ],
])("after %s the old goods can't be bought, and a drag has ended", async (_, changeGoods) => {
  const oldGoods = currentGoods();
  const strip = find('goods_strip').worldRect();
  const center = { x: strip.x + strip.width / 2, y: strip.y + strip.height / 2 };
  // This drag has its own pointer number, so it stays held while the taps below use the default
  // pointer. It is released only after the new goods have arrived.
  pointer.down(center.x, center.y, 1);
  pointer.move(center.x - 200, center.y, 1);
  changeGoods();
  await game.waitUntil('the goods have changed', () => currentGoods().join() !== oldGoods.join());
  // Read after the change, so the price of the refresh itself is already paid and any further
  // difference would come from the taps below.
  const diamondsBefore = ownedAmount(diamonds(1));
  for (let i = 0; i < 3; i++) {
    tapNow(find('goods_row').children[1]);
    tapNow(find('btn_ope'));
  }
  await waitUntilPortersLeave();
  pointer.up(center.x - 300, center.y, 1);
  await game.waitUntilIdle();
  expect(ownedAmount(diamonds(1))).toBe(diamondsBefore);
  const [[type, code]] = currentGoods();
  expect(selectedGoodsName()).toBe(EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.name);
  expect(game.shownMessages).toEqual([]);
});

/** Searches all views, because bubbles are above this one. */
const isTextShown = (text: string) =>
  engine.root.getComponentsInChildren(Label).some(({ string, node }) => node.activeInHierarchy && string === text);

test('a dish plays its gift and is used once, and actions of other players are shown', async () => {
  const { reward, offer } = getStreamGoods()[0];
  offer.buy(1, () => {});
  await game.waitUntilIdle();
  UIMgr.Ins.close('CommonRewardView');
  // Looks up the gift whose dish has the code of the one just bought, because the text expected in
  // the bubble depends on the gift.
  const [gift] = rowsOf(CODE)[3].find(([, [, code]]) => code === reward[1][1])!;
  await game.tapAndWait(find('btn_bag'));
  // Two quick taps must use one dish only. The amount and the closed bag are checked at once,
  // before the gift has played.
  game.tapTwice(find('btnUse'));
  expect([ownedAmount(reward[1]), find('ActViewLiveStreamRefresh').active]).toEqual([0, false]);
  await game.waitUntil('the gift has played', () => isTextShown(`送出${GIFTS[gift].name}`));
  await game.waitUntil('the reward of the dish is shown', () => game.isOpen('CommonRewardView'));

  const { otherClient, otherPlayer } = game;
  // The other player has no view here, so this client speaks the protocol directly. It first asks
  // for that player's own goods, because the key for buying is made from the roll and the goods
  // together.
  const { info } = otherClient.ask(GetCommonActivityInfo_Activity_C2S, {
    code: CODE,
  }) as GetCommonActivityInfoR_Activity_S2C;
  const { roll, goods }: DataOf<typeof CODE> = JSON.parse(info!.info!);
  const jsonArgs = JSON.stringify({ id: goodsKeyOf(roll, goods[0]), num: 1, done: 0 });
  otherClient.ask(DoCommonOperation_Activity_C2S, { code: CODE, jsonArgs });
  await game.waitUntil('the name of the other player is shown', () => isTextShown(baseInfoOf(otherPlayer).name!));
  expect(game.errors).toEqual([]);
});

/**
 * Counts the node itself too: a leaf gives 1, a node with two leaves 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, each) => sum + countNodes(each), 1);

/** If `closesEarly` is true, the stream is closed while the dogs still carry in new goods. */
test('ten minutes with a hundred purchases and refreshes leave no nodes, listeners or timers behind', async () => {
  const useStream = async (rounds: number, closesEarly = false) => {
    await openStream();
    for (let round = 0; round < rounds; round++) {
      // Odd rounds refresh, even rounds buy. Each round lasts 60 steps of 0.1 seconds, so a
      // hundred rounds make 600 seconds, the ten minutes of the title.
      const offer = round % 2 ? createRefreshOffer()! : getStreamGoods()[round % 8].offer;
      offer.buy(1, () => {});
      for (let i = 0; i < 60; i++) coarseStep();
      await game.waitForLoading();
      // Closed in each round, so that the reward view isn't counted as something the stream left
      // behind.
      UIMgr.Ins.close('CommonRewardView');
    }
    if (closesEarly) {
      createRefreshOffer()!.buy(1, () => {});
      game.step(0.3);
    }
    UIMgr.Ins.close(VIEW);
    await game.waitUntilIdle();
    return { nodes: countNodes(engine.root), listeners: Emitter.totalRegistrations, timers: TimeMgr.Ins.size };
  };
  // The first twenty rounds load and create what stays for later use. Only then are the counts and
  // the memory taken, so that the hundred rounds after it are compared with a game that has warmed
  // up.
  const before = await useStream(20);
  const heap = heapInUse();
  expect(await useStream(100, true)).toEqual(before);
  // Allows some growth, because effects that have played for the first time stay in memory for a minute.
  expect(heapInUse() - heap).toBeLessThan(2500);
});
