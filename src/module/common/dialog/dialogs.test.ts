import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { mostPurchases, priceOf } from '#config/buyTimes';
import { PublicBuyCostLO } from '#config/tables/vip';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { Label } from '#engine/text/Label';
import { plainText } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { lendStorage } from '#test/harness/lendStorage';
import { type Play, playViews } from '#test/harness/Play';
import { WalletModule } from '../../wallet/WalletModule';
import { CommonBuyTimesPanel } from './CommonBuyTimesPanel';
import { type CommonTips, CommonTipsDialog } from './CommonTipsDialog';

readTables();

let play: Play;
let answers: number[];

beforeEach(() => {
  play = playViews();
  answers = [];
  lendStorage();
});

afterEach(() => {
  play.end();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

async function ask(question: CommonTips): Promise<void> {
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { ...question, clickCB: ({ type }) => answers.push(type) });
  await play.settle();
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

test('every question gets one answer, however the dialog goes', async () => {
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

test('an answer may lead to the next question', async () => {
  const next = () => UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '真的？' });
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '出售？', clickCB: next });
  await play.settle();
  play.step(0.5);
  play.tap('btn_confirm');
  play.step(0.5);
  expect([isOpen(), message()]).toEqual([true, '真的？']);
});

test('a yes that was given for the day is not asked for again until tomorrow', async () => {
  const question = { commonTips: '刷新？', cb: true, source: 'shop' };
  await ask(question);
  play.tap('cb_tips');
  play.tap('btn_cancle');
  await ask(question);
  expect(isOpen(), 'a no is no answer for the day').toBe(true);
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

test('purchases cost what the table says for each, and no more are offered than may be bought and paid', () => {
  const sum = (from: number, to: number) => prices.slice(from, to).reduce((all, price) => all + price, 0);
  expect(priceOf(moduleId, 0, 2)).toEqual({ type: 1, code: 1, num: sum(0, 2) });
  expect(priceOf(moduleId, 1, 2)?.num).toBe(sum(1, 3));
  expect(priceOf(moduleId, prices.length, 3)?.num).toBe(3 * prices.at(-1)!);
  expect(priceOf(77, 0, 1)).toBeUndefined();
  expect([
    mostPurchases(moduleId, 10, 8, 1e9),
    mostPurchases(moduleId, 10, 0, sum(0, 2)),
    mostPurchases(moduleId, 10, 10, 1e9),
    mostPurchases(77, 10, 0, 1e9),
  ]).toEqual([2, 2, 0, 0]);
});

test('the buy panel hands over the chosen number, once it is paid for', async () => {
  const bought: number[] = [];
  const tips = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  const open = async (maxBuyNum?: number) => {
    const itemCfg = { type: 3, code: 30000116 };
    const buyFunc = (count: number) => void bought.push(count);
    UIMgr.Ins.open(CommonBuyTimesPanel, UILayerType.View, { itemCfg, moduleId, maxBuyNum, buyFunc });
    await play.settle();
    play.step(0.5);
  };
  await open(3);
  play.tap('costBtn');
  expect([bought, tips.mock.calls]).toEqual([[], [['钻石不足']]]);
  WalletModule.Ins.setCurrency(1, 1e6);
  await open(3);
  play.tap('btn_max');
  const text = (name: string) => play.find(name).getComponent(Label)!.string;
  expect([text('tipsTxt'), text('costNum')]).toEqual(['兑换招募令', String(priceOf(moduleId, 0, 3)!.num)]);
  play.tap('costBtn');
  expect([bought, UIMgr.Ins.isOpen(CommonBuyTimesPanel)]).toEqual([[3], false]);
  await open(0);
  expect(play.find('numChooseGroup').getComponent(MultOptGroup)!.max).toBe(1);
  play.tap('costBtn');
  expect([bought, tips.mock.lastCall]).toEqual([[3], ['暂时无法兑换']]);
});
