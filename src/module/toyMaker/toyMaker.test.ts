/*
 * Plays the claw machines through the real views and modules against a sandbox server. Each test
 * calls openToyMaker first, because it creates the harness in the shared variable that the helpers
 * use. Tests then tap buttons or call ToyMakerModule directly, close the prize views, and compare
 * grab counts, tokens and messages. Time and network are driven by the harness, so waiting and
 * lost answers can be simulated.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isOrangeOrBetterToy } from '#config/growth/gear/toys';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { GUARANTEED_GRAB_INTERVAL, ToyMachineType } from '#define/ToyMaker';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { toList } from '#extension/collection/List';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { toPlayerInfo } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../bag/BagModule';
import { BagProxy } from '../bag/BagProxy';
import { ResourseBarItemComponent } from '../common/resource/ResourseBarItemComponent';
import { countPieces } from '../gear/GearStore';
import { HeroArtifactModule } from '../gear/HeroArtifactModule';
import { ShopModule } from '../shop/ShopModule';
import { WalletModule } from '../wallet/WalletModule';
import { ToyMakerEventType, ToyMakerModule } from './ToyMakerModule';

let game: FeatureHarness;
// restoreAllMocks also brings back Math.random if a test fails before its own mockRestore.
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

const { Common, Senior } = ToyMachineType;
const DIAMOND = Money.EPropertyTypeDiamond;
const TOKENS = { [Common]: 30000118, [Senior]: 30000119 };
const getOwnedTokens = (machine: ToyMachineType) => BagModule.Ins.getItemNumByID(TOKENS[machine]);
/**
 * Grabs made so far on the common and the senior machine, in this order. A machine without info
 * counts as 0.
 */
const getGrabCounts = () => [
  ToyMakerModule.Ins.getCommonInfo()?.hTimes ?? 0,
  ToyMakerModule.Ins.getSpecialInfo()?.hTimes ?? 0,
];
const getLabelText = (name: string) => game.find(name).getComponent(Label)!.string;

/** Opens the claw machines for a player who has exactly the given numbers of tokens and diamonds. */
async function openToyMaker(tokens: Partial<Record<ToyMachineType, number>> = {}, diamonds = 0): Promise<void> {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 13);
    // The first money type is 1 but the array starts at 0, hence the subtraction.
    const money = toPlayerInfo(player).playerMoney.money[DIAMOND - 1];
    // Grants the difference, which may be negative: a player with 1000 diamonds who should have
    // 250 gets -750.
    grant(player, [[Entity.EEntityTypeMoney, DIAMOND, diamonds - money]]);
  });
  await game.waitUntilOpen('HangUpView');
  // Removes tokens that the player got from bosses.
  for (const machine of [Common, Senior]) {
    grant(game.player, [[Entity.EEntityTypeItem, TOKENS[machine], (tokens[machine] ?? 0) - getOwnedTokens(machine)]]);
  }
  // Brings the new token numbers into the client's bag before the view opens and reads them.
  requestBag();
  await game.tapAndWait('ToyMaker');
}

function requestBag(): void {
  BagProxy.Ins.GetPlayerItemRequest();
  // Delivers the messages at once, so the callers can read the bag right after this function.
  game.network.deliver();
}

/** Closes the views of new toys, and waits until the reward view has closed by itself. */
async function closePrizeViews(): Promise<void> {
  await game.waitUntilOpen('CommonRewardView');
  // Closes the toy view inside the polled condition, so it doesn't matter when or how often it
  // opens during the wait.
  await game.waitUntil('the reward view has closed', () => {
    if (game.isOpen('toyGetView')) UIMgr.Ins.close('toyGetView');
    return !game.isOpen('CommonRewardView');
  });
}

test('offers a free grab every four hours, without asking for the number', async () => {
  await openToyMaker();
  const hasRedDot = () => game.find('btn_common').find('notice_dot')!.active;
  expect(hasRedDot()).toBe(true);
  // Uses the worst random value, because even then the first prize must be a toy.
  const randomMock = vi.spyOn(Math, 'random').mockReturnValue(0.9999);
  game.tap('btn_common');
  await closePrizeViews();
  randomMock.mockRestore();
  expect(HeroArtifactModule.Ins.artifactList).toHaveLength(1);
  // The free grab counts for the common machine only, uses up the red dot, and never opens the
  // count panel.
  expect([getGrabCounts(), hasRedDot(), game.isOpen('ToyMakerPropView')]).toEqual([[1, 0], false, false]);
  game.clock.step(4 * HOUR * 1000);
  await game.waitUntil('the next grab is free', hasRedDot);
  game.tap('btn_common');
  await closePrizeViews();
  expect(getGrabCounts()).toEqual([2, 0]);
  // The next grab isn't free.
  game.tap('btn_common');
  await game.waitUntilOpen('ToyMakerPropView');
  // Without tokens the panel starts at 0. Confirming then turns it into the exchange for the
  // common machine's tokens instead of grabbing.
  expect(getLabelText('ediLabel')).toBe('0');
  game.tap('confirmBtn');
  await game.waitUntil('the panel offers tokens for diamonds', () => getLabelText('viewTitle') === '普通兑换');
  expect(game.errors).toEqual([]);
});

/**
 * Texts for going above ten grabs, having too few tokens, and going below one grab.
 */
const [MAX_MESSAGE, SHORTAGE_MESSAGE, MIN_MESSAGE] = ['每轮最大进行10次抓取', '道具不足', '不能再少了'];

// The taps a1 and a10 raise the number, m1 and m10 lower it; counts holds the number before the
// first tap and after each one. It stays between 1 and the smaller of 10 and the tokens. A tap
// that is cut short gives no message, but one that can't change the number does. With 7 tokens,
// m10 stops at 1 silently, m1 reports the minimum, a1 gives 2, a10 stops at 7, m10 returns to 1,
// and the last m10 reports the minimum again.
test.each([
  { tokens: 25, taps: 'a1', counts: [10, 10], told: [MAX_MESSAGE] },
  { tokens: 4, taps: 'a1 a10', counts: [4, 4, 4], told: [SHORTAGE_MESSAGE, SHORTAGE_MESSAGE] },
  { tokens: 7, taps: 'm10 m1 a1 a10 m10 m10', counts: [7, 1, 1, 2, 7, 1, 1], told: [MIN_MESSAGE, MIN_MESSAGE] },
])(
  'makes as many grabs as the player chooses: $tokens tokens, $taps',
  async ({ tokens, taps, counts, told: messages }) => {
    await openToyMaker({ [Senior]: tokens });
    await game.tapAndWait('btn_senior');
    const shownCounts = [getLabelText('ediLabel')];
    for (const tap of taps.split(' ')) {
      game.tap(tap);
      shownCounts.push(getLabelText('ediLabel'));
    }
    expect([shownCounts.map(Number), game.shownMessages]).toEqual([counts, messages]);
    game.tap('confirmBtn');
    await closePrizeViews();
    // The number shown last is the number of grabs made, so it is also what the tokens must drop
    // by.
    const num = counts.at(-1)!;
    expect([getOwnedTokens(Senior), getGrabCounts()]).toEqual([tokens - num, [0, num]]);
    // The hint must follow the new count: after 4 grabs it says 6次, and after 10 grabs it starts
    // over at 10次.
    expect(game.find('highTips').getComponent(RichText)!.string).toContain(
      `${GUARANTEED_GRAB_INTERVAL - (num % GUARANTEED_GRAB_INTERVAL)}次`,
    );
    expect(game.errors).toEqual([]);
  },
);

test("the player can buy tokens with diamonds, even if the shop's slots are counted from 0", async () => {
  await openToyMaker({}, 3 * 80 + 10);
  const { Ins } = ShopModule;
  // Keeps the real method before the spy replaces it; calling it through Ins inside the mock would
  // recurse endlessly. The bind preserves its this.
  const updateShopInfo = Ins.updateShopInfo.bind(Ins);
  vi.spyOn(Ins, 'updateShopInfo').mockImplementation(({ type, info }) => {
    // Moves each slot down by one, so slot 1 arrives as 0.
    const records = Array.from(info?.buyRecords ?? [], (record) => ({ ...record, grid: (record.grid ?? 0) - 1 }));
    updateShopInfo({ type, info: { ...info, buyRecords: toList(records) } });
  });
  const cells = game.find('resource_bar').getComponentsInChildren(ResourseBarItemComponent);
  // The bar ends with the common and the senior token, so the last but one cell belongs to the
  // common machine.
  await game.tapAndWait(cells[cells.length - 2].buttonAdd!.node);
  game.tap('a10');
  // The 250 diamonds limit the number to 8. No message appears, because a10 still raised the
  // number.
  expect([getLabelText('viewTitle'), getLabelText('ediLabel'), game.shownMessages]).toEqual(['普通兑换', '8', []]);
});

test('the player can buy as many tokens as their diamonds can pay for', async () => {
  // At 80 diamonds per token, 250 diamonds pay for 3 tokens and leave 10.
  await openToyMaker({}, 3 * 80 + 10);
  const cells = game.find('resource_bar').getComponentsInChildren(ResourseBarItemComponent);
  await game.tapAndWait(cells.at(-1)!.buttonAdd!.node);
  expect(getLabelText('viewTitle')).toBe('高级兑换');
  game.tap('a10');
  // The number is already at its limit of 3 after a10, so this tap can't raise it and reports the
  // missing diamonds.
  game.tap('a1');
  expect([getLabelText('ediLabel'), game.shownMessages]).toEqual(['3', ['钻石不足']]);
  game.tap('confirmBtn');
  await closePrizeViews();
  await game.waitUntil('the panel has closed', () => !game.isOpen('ToyMakerPropView'));
  expect([getOwnedTokens(Senior), WalletModule.Ins.getCurrency(DIAMOND)]).toEqual([3, 10]);
});

test('the machine is usable again after a request error or a lost connection, and each grab is charged once', async () => {
  await openToyMaker({ [Senior]: 3 });
  const grab = () => ToyMakerModule.Ins.grab(Senior, 1);
  const isBusy = () => game.find('busy').active;

  // Bypasses the count panel, which would not allow 4 grabs with 3 tokens, so that the request
  // itself fails. The tokens must stay untouched.
  ToyMakerModule.Ins.grab(Senior, 4);
  expect(isBusy()).toBe(true);
  await game.waitUntil('the machine is idle again', () => !isBusy());
  expect([game.shownMessages.splice(0), getOwnedTokens(Senior)]).toEqual([[errorTexts[ErrorCode.NotEnough]], 3]);

  // Simulates a second tap during the first request, and an answer that never arrives.
  grab();
  grab();
  // Runs when the network's queue gets here, after the grab was sent. From then on nothing is
  // passed on, and breaking the connections loses the answer.
  game.network.enqueue(() => {
    game.network.isStalled = true;
  });
  game.network.deliver();
  game.network.breakConnections();
  game.network.isStalled = false;
  await game.waitUntil('the machine is idle again', () => !isBusy());
  game.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  requestBag();
  // The server did carry out the grab although its answer was lost. After the new login the client
  // must see one grab and 2 of 3 tokens, so the second tap was not charged.
  expect([getGrabCounts(), getOwnedTokens(Senior)]).toEqual([[0, 1], 2]);

  grab();
  await closePrizeViews();
  expect([getGrabCounts(), getOwnedTokens(Senior)]).toEqual([[0, 2], 1]);
});

test('shows the prizes at once if the player leaves during a grab or skips the animation', async () => {
  await openToyMaker({ [Common]: 5 });
  game.tap('btn_common');
  // Leaves while the grab is still running. The prizes must appear anyway, without the view
  // opening again.
  game.tap('btnClose');
  await closePrizeViews();
  expect(game.isOpen('ToyMakerView')).toBe(false);

  await game.tapAndWait('ToyMaker');
  await game.tapAndWait('toggle_skip');
  // The toggle is saved under the view's cache key, so the choice is still there when the view
  // opens again.
  expect(UserCacheMgr.Ins.getData('ToyMakerView')).toBe(true);
  const start = game.clock.now();
  ToyMakerModule.Ins.grab(Common, 4);
  await game.waitUntilOpen('CommonRewardView');
  // Less than a second on the game's clock shows that the animation was skipped.
  expect(game.clock.now() - start).toBeLessThan(1000);
  await closePrizeViews();
  // The first grab was free and the other four cost a token each, so 5 grabs leave 1 of 5 tokens.
  expect([getGrabCounts(), getOwnedTokens(Common)]).toEqual([[5, 0], 1]);
});

test('gives an orange or better toy on every tenth grab of the senior machine, no matter how the grabs are grouped', async () => {
  await openToyMaker({ [Common]: 1, [Senior]: 20 });
  // The worst random value rules out lucky draws, so orange toys can come only from the guarantee.
  const randomMock = vi.spyOn(Math, 'random').mockReturnValue(0.9999);
  // Uses up the guaranteed toy of the very first grab, so that it can't distort the counts that
  // follow.
  ToyMakerModule.Ins.grab(Common, 1);
  await closePrizeViews();
  const getOrangeOrBetterToys = () =>
    HeroArtifactModule.Ins.artifactList.filter(({ code = 0, num = 1 }) =>
      isOrangeOrBetterToy([Entity.EEntityTypeHeroArtifact, code, num]),
    );
  const countBefore = countPieces(getOrangeOrBetterToys());
  const newToyCounts = [];
  // The groups end at grabs 9, 10, 14 and 20. Only the tenth and the twentieth bring an orange
  // toy, so the running totals are 0, 1, 1 and 2.
  for (const num of [9, 1, 4, 6]) {
    ToyMakerModule.Ins.grab(Senior, num);
    await closePrizeViews();
    newToyCounts.push(countPieces(getOrangeOrBetterToys()) - countBefore);
  }
  randomMock.mockRestore();
  expect(newToyCounts).toEqual([0, 1, 1, 2]);
});

test('adds the points from both machines together, and gives the reward when there are enough', async () => {
  await openToyMaker({ [Common]: 4, [Senior]: 3 });
  const hasRedDot = () => game.find('gift').find('notice_dot')!.active;
  ToyMakerModule.Ins.grab(Common, 4);
  await closePrizeViews();
  expect(hasRedDot()).toBe(false);
  // Four common grabs are not enough on their own. The three senior grabs must add to the same
  // points to fill the bar.
  ToyMakerModule.Ins.grab(Senior, 3);
  await closePrizeViews();
  expect(hasRedDot()).toBe(true);
  await game.tapAndWait('gift');
  await closePrizeViews();
  // Claiming moves the player to grade 2 with 0 points, which also removes the red dot.
  expect([hasRedDot(), ToyMakerModule.Ins.getCommonInfo()]).toMatchObject([false, { grade: 2, point: 0 }]);
});

test('dispatches an event for free grabs of the common machine, and ignores the state of unknown machines', async () => {
  await openToyMaker();
  const receivedEvents: ToyMakerEventType[] = [];
  const { timedEnd } = ToyMakerEventType;
  const module = ToyMakerModule.Ins;
  module.addListener(timedEnd, (type) => receivedEvents.push(type));
  // Only this update may dispatch the event: the next one has no free grabs, and the third is for
  // the senior machine.
  module.updateToyMakerL([{ code: Common, cTimes: 2 }]);
  module.updateToyMakerL([{ code: Common, cTimes: 0 }]);
  module.updateToyMakerL([{ code: Senior, cTimes: 2 }]);
  expect(receivedEvents).toEqual([timedEnd]);
  // No machine has code 3, so the event is still dispatched, but the common machine's stored state
  // must keep its 0 free grabs.
  module.toyMakerCallBack({ code: 3 }, timedEnd);
  expect([receivedEvents, module.getCommonInfo()?.cTimes]).toEqual([[timedEnd, timedEnd], 0]);
});
