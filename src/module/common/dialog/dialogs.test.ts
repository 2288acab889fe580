import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import '#component/register';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { purchasePrice } from '#config/buyTimes';
import { PublicBuyCostLO } from '#config/tables/vip';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { Label } from '#engine/text/Label';
import { plainText } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { stubStorage } from '#test/harness/stubStorage';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { WalletModule } from '../../wallet/WalletModule';
import { type BuyTimes, dailyOffer } from '../offer/dailyOffer';
import { maxAffordable } from '../offer/Offer';
import { CommonBuyTimesPanel } from './CommonBuyTimesPanel';
import { type CommonTips, CommonTipsDialog } from './CommonTipsDialog';

readTables();

let play: ViewHarness;
let answers: number[];

beforeEach(() => {
  play = createViewHarness();
  answers = [];
  stubStorage();
});

afterEach(() => {
  play.end();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

async function ask(question: CommonTips): Promise<void> {
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { ...question, clickCB: ({ type }) => answers.push(type) });
  await play.waitForLoading();
  play.step(0.5);
}

const message = () => play.find('lbWithImage').getComponent(RichText)!.string;
const isOn = (name: string) => play.find(name).active;
const isOpen = () => UIMgr.Ins.isOpen(CommonTipsDialog);

test.each<[question: CommonTips, text: string]>([
  [{ commonTips: '确定释放<b>？' }, '确定释放'],
  [{ cost: [[1, 1, 200]], costTips: '，刷新一次商店吗' }, '确定消耗x200，刷新一次商店吗'],
  [{ cost: '[[1,1,200]]', reset: true }, '是否花费x200，兑换一次挑战次数？'],
  [{ cost: [[1, 1, 5]], customTips: '再付' }, '再付x5，兑换一次挑战次数？'],
  [{ cost: [[3, 99, 5]] }, ''],
  [{ costTips: '重置？' }, '确定重置？'],
  [{ costTips: '重置？', reset: true }, '重置？'],
])('%j asks "%s"', async (question, text) => {
  await ask(question);
  expect(plainText(message())).toContain(text);
  expect([isOn('btn_confirm'), isOn('btn_cancle'), isOn('gp_cb')]).toEqual([true, true, false]);
});

test('every question gets one answer, however the dialog is closed', async () => {
  await ask({ commonTips: '一' });
  play.tap('btn_confirm');
  await ask({ commonTips: '二' });
  play.tap('btn_cancle');
  await ask({ commonTips: '三' });
  UIMgr.Ins.closeAllViewAndPanel();
  expect(answers).toEqual([1, 0, 0]);
  await ask({ commonTips: '四' });
  await ask({ commonTips: '五', noCancelBtn: true });
  expect([answers.splice(0), isOn('btn_cancle')]).toEqual([[1, 0, 0, 0], false]);
  play.tap('btn_confirm');
  expect([answers, isOpen()]).toEqual([[1], false]);
});

test('the callback of an answer can open the next question', async () => {
  const next = () => UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '真的？' });
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '出售？', clickCB: next });
  await play.waitForLoading();
  play.step(0.5);
  play.tap('btn_confirm');
  play.step(0.5);
  expect([isOpen(), message()]).toEqual([true, '真的？']);
});

test("after a yes for the whole day, the question isn't asked again until the next day", async () => {
  const question = { commonTips: '刷新？', cb: true, source: 'shop' };
  await ask(question);
  play.tap('cb_tips');
  play.tap('btn_cancle');
  await ask(question);
  expect(isOpen(), "a no isn't remembered for the day").toBe(true);
  play.tap('cb_tips');
  play.tap('btn_confirm');
  await ask(question);
  expect([answers, isOpen()]).toEqual([[0, 1, 1], false]);
  await ask({ ...question, source: 'guild' });
  expect(isOpen()).toBe(true);
  play.tap('btn_cancle');
  play.clock.step(86_400_000);
  await ask(question);
  expect(isOpen()).toBe(true);
});

const [{ type: moduleId }] = PublicBuyCostLO.store;
const prices = PublicBuyCostLO.store.filter(({ type }) => type === moduleId).map(({ costs }) => costs!.triples[0][2]);

test("purchases cost what the table says, and the player can't choose more than are left or affordable", () => {
  const sum = (from: number, to: number) => prices.slice(from, to).reduce((all, price) => all + price, 0);
  const most = (maxBuyNum: number, hasBuyNum: number, diamonds: number) => {
    WalletModule.Ins.setCurrency(1, diamonds);
    return maxAffordable(dailyOffer({ moduleId, maxBuyNum, hasBuyNum, buyFunc: () => {} }));
  };
  expect([purchasePrice(moduleId, 0, 2), purchasePrice(moduleId, 1, 3)]).toEqual([
    [[1, 1, sum(0, 2)]],
    [[1, 1, sum(1, 3)]],
  ]);
  expect(purchasePrice(moduleId, prices.length, prices.length + 3)[0][2]).toBe(3 * prices.at(-1)!);
  expect([most(10, 8, 1e9), most(10, 0, sum(0, 2)), most(10, 10, 1e9)]).toEqual([2, 2, 0]);
});

test('the buy panel reports the chosen number if the player can pay for it', async () => {
  const bought: number[] = [];
  const tips = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  const jump = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const open = async (maxBuyNum?: number) => {
    const itemCfg = { type: 3, code: 30000116 };
    const buyFunc: BuyTimes['buyFunc'] = ({ num }, onEnd) => {
      bought.push(num);
      onEnd();
    };
    UIMgr.Ins.open(CommonBuyTimesPanel, UILayerType.View, { itemCfg, moduleId, maxBuyNum, buyFunc });
    await play.waitForLoading();
    play.step(0.5);
  };
  await open(3);
  play.tap('costBtn');
  expect([bought, jump.mock.lastCall?.[0]]).toEqual([[], 'ItemDetailView']);
  WalletModule.Ins.setCurrency(1, 1e6);
  await open(3);
  play.tap('btn_max');
  const text = (name: string) => play.find(name).getComponent(Label)!.string;
  expect([text('tipsTxt'), text('costNum')]).toEqual(['兑换招募令', String(purchasePrice(moduleId, 0, 3)[0][2])]);
  play.tap('costBtn');
  expect([bought, UIMgr.Ins.isOpen(CommonBuyTimesPanel)]).toEqual([[3], false]);
  await open(0);
  expect(play.find('numChooseGroup').getComponent(MultOptGroup)!.max).toBe(1);
  play.tap('costBtn');
  expect([bought, tips.mock.lastCall]).toEqual([[3], ['该商品已无兑换次数']]);
});
