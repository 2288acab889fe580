/*
 * Tests the question dialog, the prices of daily purchases and the buy panel by opening real views
 * in a harness and tapping their nodes by name. Each test gets a new harness and an empty list of
 * answers, which `openDialog` fills through the callback of the dialog. The price tests read their
 * expected values from the config table, so they hold when the prices change.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import '#component/registerComponents';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { getPurchasePrice } from '#config/buyTimes';
import { PublicBuyCostLO } from '#config/tables/vip';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { Label } from '#engine/text/Label';
import { stripMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { stubStorage } from '#test/harness/stubStorage';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { WalletModule } from '../../wallet/WalletModule';
import { createDailyOffer, type DailyPurchaseOptions } from '../offer/createDailyOffer';
import { maxAffordable } from '../offer/Offer';
import { CommonBuyTimesPanel } from './CommonBuyTimesPanel';
import { type CommonTips, CommonTipsDialog } from './CommonTipsDialog';

// The tables must be loaded before the constants further down read `PublicBuyCostLO.store`, which
// happens while this module is evaluated.
readTables();

let harness: ViewHarness;
let answers: number[];

beforeEach(() => {
  harness = createViewHarness();
  answers = [];
  stubStorage();
});

// The harness ends first, while the stubbed globals and mocks are still in place.
afterEach(() => {
  harness.end();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Opens the dialog and records its answer: 1 for yes, 0 for no or for closing it. The callback
 * comes after the spread, so it replaces a `clickCB` in `question`.
 */
async function openDialog(question: CommonTips): Promise<void> {
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { ...question, clickCB: ({ type }) => answers.push(type) });
  await harness.waitForLoading();
  harness.step(0.5);
}

const getMessage = () => harness.find('lbWithImage').getComponent(RichText)!.string;
const isNodeActive = (name: string) => harness.find(name).active;
const isOpen = () => UIMgr.Ins.isOpen(CommonTipsDialog);

// A price can be a list or its JSON text. The icon is markup, so only the count is left in the
// expected text, as in "x200".
test.each<[question: CommonTips, text: string]>([
  [{ commonTips: '确定释放<b>？' }, '确定释放'],
  [{ cost: [[1, 1, 200]], costTips: '，刷新一次商店吗' }, '确定消耗x200，刷新一次商店吗'],
  [{ cost: '[[1,1,200]]', reset: true }, '是否花费x200，兑换一次挑战次数？'],
  [{ cost: [[1, 1, 5]], customTips: '再付' }, '再付x5，兑换一次挑战次数？'],
  [{ cost: [[3, 99, 5]] }, ''],
  [{ costTips: '重置？' }, '确定重置？'],
  [{ costTips: '重置？', reset: true }, '重置？'],
])('the dialog with the options %j asks "%s"', async (question, text) => {
  await openDialog(question);
  expect(stripMarkup(getMessage())).toContain(text);
  // The checkbox row stays hidden because none of these questions sets `cb`.
  expect([isNodeActive('btn_confirm'), isNodeActive('btn_cancle'), isNodeActive('gp_cb')]).toEqual([true, true, false]);
});

test('every question gets one answer, however the dialog is closed', async () => {
  await openDialog({ commonTips: '一' });
  harness.tap('btn_confirm');
  await openDialog({ commonTips: '二' });
  harness.tap('btn_cancle');
  await openDialog({ commonTips: '三' });
  UIMgr.Ins.closeAllViewAndPanel();
  expect(answers).toEqual([1, 0, 0]);
  // This question is still open when the next one replaces it, which counts as a no and adds the
  // fourth answer.
  await openDialog({ commonTips: '四' });
  await openDialog({ commonTips: '五', noCancelBtn: true });
  // `splice(0)` empties the list in place, so the last check sees only the answer to the fifth
  // question.
  expect([answers.splice(0), isNodeActive('btn_cancle')]).toEqual([[1, 0, 0, 0], false]);
  harness.tap('btn_confirm');
  expect([answers, isOpen()]).toEqual([[1], false]);
});

test('the callback of an answer can open the next question', async () => {
  const openNextQuestion = () => UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '真的？' });
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '出售？', clickCB: openNextQuestion });
  await harness.waitForLoading();
  harness.step(0.5);
  harness.tap('btn_confirm');
  harness.step(0.5);
  // Closing the first question must not close the one that its callback has opened.
  expect([isOpen(), getMessage()]).toEqual([true, '真的？']);
});

test("after a yes for the whole day, the question isn't asked again until the next day", async () => {
  const question = { commonTips: '刷新？', cb: true, source: 'shop' };
  await openDialog(question);
  harness.tap('cb_tips');
  harness.tap('btn_cancle');
  await openDialog(question);
  expect(isOpen(), "a no isn't remembered for the day").toBe(true);
  harness.tap('cb_tips');
  harness.tap('btn_confirm');
  // The dialog stays closed this time, but the callback still gets a 1, which is the third answer.
  await openDialog(question);
  expect([answers, isOpen()]).toEqual([[0, 1, 1], false]);
  // The choice is remembered for each `source`, so the same question from "guild" is asked.
  await openDialog({ ...question, source: 'guild' });
  expect(isOpen()).toBe(true);
  harness.tap('btn_cancle');
  // Moves the clock on by 24 hours in milliseconds, which is always past the end of the day.
  harness.clock.step(86_400_000);
  await openDialog(question);
  expect(isOpen()).toBe(true);
});

const [{ type: moduleId }] = PublicBuyCostLO.store;
/**
 * Takes the count from the first `[type, code, num]` triple of each row. The index is the number
 * of purchases already made.
 */
const prices = PublicBuyCostLO.store.filter(({ type }) => type === moduleId).map(({ costs }) => costs!.triples[0][2]);

test("purchases cost what the table says, and the player can't choose more than are left or affordable", () => {
  // `from` is included and `to` is not, as in `getPurchasePrice`: 1 to 3 adds up the second and
  // third prices.
  const sumPrices = (from: number, to: number) => prices.slice(from, to).reduce((total, price) => total + price, 0);
  const getMaxCount = (maxBuyNum: number, hasBuyNum: number, diamonds: number) => {
    WalletModule.Ins.setCurrency(1, diamonds);
    return maxAffordable(createDailyOffer({ moduleId, maxBuyNum, hasBuyNum, buyFunc: () => {} }));
  };
  expect([getPurchasePrice(moduleId, 0, 2), getPurchasePrice(moduleId, 1, 3)]).toEqual([
    [[1, 1, sumPrices(0, 2)]],
    [[1, 1, sumPrices(1, 3)]],
  ]);
  // Purchases beyond the end of the table cost as much as the last one in it.
  expect(getPurchasePrice(moduleId, prices.length, prices.length + 3)[0][2]).toBe(3 * prices.at(-1)!);
  // With 8 of 10 bought, 2 are left. With money for exactly the first two, 2 are affordable. With
  // 10 of 10 bought, the result is 0 despite the money.
  expect([getMaxCount(10, 8, 1e9), getMaxCount(10, 0, sumPrices(0, 2)), getMaxCount(10, 10, 1e9)]).toEqual([2, 2, 0]);
});

test('the buy panel reports the chosen number if the player can pay for it', async () => {
  const boughtCounts: number[] = [];
  const tips = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  const jumpTo = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const openBuyPanel = async (maxBuyNum?: number) => {
    const itemCfg = { type: 3, code: 30000116 };
    const buyFunc: DailyPurchaseOptions['buyFunc'] = ({ num }, onEnd) => {
      boughtCounts.push(num);
      onEnd();
    };
    UIMgr.Ins.open(CommonBuyTimesPanel, UILayerType.View, { itemCfg, moduleId, maxBuyNum, buyFunc });
    await harness.waitForLoading();
    harness.step(0.5);
  };
  // The wallet hasn't been filled yet, so the tap buys nothing and leads to the details of an item
  // instead.
  await openBuyPanel(3);
  harness.tap('costBtn');
  expect([boughtCounts, jumpTo.mock.lastCall?.[0]]).toEqual([[], 'ItemDetailView']);
  WalletModule.Ins.setCurrency(1, 1e6);
  await openBuyPanel(3);
  harness.tap('btn_max');
  const text = (name: string) => harness.find(name).getComponent(Label)!.string;
  expect([text('tipsTxt'), text('costNum')]).toEqual(['兑换招募令', String(getPurchasePrice(moduleId, 0, 3)[0][2])]);
  harness.tap('costBtn');
  expect([boughtCounts, UIMgr.Ins.isOpen(CommonBuyTimesPanel)]).toEqual([[3], false]);
  // With no purchases left, the chooser still has a maximum of 1, but a tap only shows a message
  // and `boughtCounts` stays the same.
  await openBuyPanel(0);
  expect(harness.find('numChooseGroup').getComponent(MultOptGroup)!.max).toBe(1);
  harness.tap('costBtn');
  expect([boughtCounts, tips.mock.lastCall]).toEqual([[3], ['该商品已无兑换次数']]);
});
