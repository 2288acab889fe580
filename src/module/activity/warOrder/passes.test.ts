import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ActivityTaskLO } from '#config/tables/activity';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameSpine } from '#extension/component/GameSpine';
import { MathLabel } from '#extension/component/MathLabel';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { PassOffer } from '#rules/activities/passes';
import { countProgress } from '#sandbox/common/taskProgress';
import { amountOf, grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { placeOrder } from '#sandbox/features/payment/orders';
import { findOnSale } from '#sandbox/features/payment/registerOffers';
import { settle } from '#sandbox/features/payment/settle';
import { profile, raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unmuteHomeNotifications } from '#test/harness/quiet';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { priceOf } from '../../common/offer/Offer';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { PlayerModule } from '../../player/PlayerModule';
import { ActivityModule } from '../common/ActivityModule';
import { levelOffer } from './passes';

const { ExperienceWarOrder: ORDER, HangUpSystemWarOrder: STAGES, HonorOrder: HONOR } = Code;

/** Each pass with its page, the panel that sells its paid side, and the button that opens the panel. */
const PASSES = [
  [ORDER, 'ActView123', 'ActView123RewardView', 'btn_buy'],
  [STAGES, 'ActView5', 'ActView5Reward', 'btn_buy'],
  [HONOR, 'ActView303', 'ActView303Reward', 'btn_activate'],
] as const;

const DIAMONDS = diamonds(1).slice(0, 2) as [number, number];

let play: FeatureHarness;
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

beforeEach(async () => {
  play = createFeatureHarness((player) => {
    raiseToLevel(player, 10);
    advanceToStage(player, 62);
    profile(player).createDt! -= 8 * DAY;
  });
  await play.untilOpen('HangUpView');
  await play.waitUntilIdle();
});

const serve = <T>(work: () => T): T => play.player.world.transact(work);
const addPoints = (num: number) =>
  serve(() => grant(play.player, [[Entity.EEntityTypeExp, Exp.EExpTypeExperienceWarOrder, num]]));
/** Buys the paid side on the server, as if the purchase were made outside the open view. */
const buy = (activityType: Code) =>
  serve(() => {
    const wish = { player: play.player, activityType, key: `${PassOffer.OtherSide}` };
    settle(play.player, placeOrder(wish, findOnSale(wish)!.goods!).id);
  });

const open = async (code: Code, view: string): Promise<void> => {
  ActivityModule.Ins.openViewByCode(code);
  await play.untilOpen(view);
  await play.waitUntilIdle();
};
const textOf = (name: string, view: string) => UIMgr.Ins.getView(view)?.component(name, Label).string;

/** Returns how many locks burst within `seconds`. */
function countBursts(seconds: number): number {
  const seen = new Set<Node>();
  for (let i = 0; i < seconds * 20; i++) {
    play.step(0.05);
    for (const { node } of play.find('list_rewards').getComponentsInChildren(GameSpine))
      if (node.name === 'burst' && node.activeInHierarchy) seen.add(node);
  }
  return seen.size;
}

test.each(PASSES)(
  'the locks of pass %i burst once when its paid side is bought while the page is open',
  async (code, view, panel, button) => {
    await open(code, view);
    await play.tapAndWait(button);
    expect(play.isOpen(panel)).toBe(true);
    expect(countBursts(1)).toBe(0);
    buy(code);
    await play.until('the panel has gone', () => !play.isOpen(panel));
    expect(countBursts(3)).toBeGreaterThan(4);
    addPoints(1000);
    expect(countBursts(3)).toBe(0);
    UIMgr.Ins.close(view);
    await play.waitUntilIdle();
    await open(code, view);
    expect(countBursts(3)).toBe(0);
    expect([play.shownMessages, play.errors]).toEqual([[], []]);
  },
);

test("a stage without a boss doesn't redraw the levels", async () => {
  await open(STAGES, 'ActView5');
  const list = play.find('list_rewards').getComponent(ScrollerListComponent)!;
  const levels = list.dataProvider;
  const stage = Number(textOf('lb_layerId', 'ActView5'));
  serve(() => advanceToStage(play.player, stage + 2));
  play.step(0.2);
  expect([textOf('lb_layerId', 'ActView5'), list.dataProvider === levels]).toEqual([`${stage + 1}`, true]);
  serve(() => advanceToStage(play.player, stage + 12));
  play.step(0.2);
  expect(list.dataProvider === levels).toBe(false);
});

test('the stage pass follows the campaign if its data contain no stage', async () => {
  const { Ins } = ActivityModule;
  const readData = Ins.readData.bind(Ins);
  vi.spyOn(Ins, 'readData').mockImplementation((code, text) =>
    readData(code, code === STAGES ? text?.replace(/"level":\d+,/, '') : text),
  );
  Ins.onUpdateData();
  await open(STAGES, 'ActView5');
  const shown = () => [textOf('lb_layerId', 'ActView5'), NoticeMgr.Ins.isLit(NoticeType.makeActivityType(STAGES))];
  expect(shown()).toEqual(['61', false]);
  HangUpModule.Ins.updateChallengeInfo({ ...HangUpModule.Ins.challengeInfo, sectionId: 72 });
  await play.waitUntilIdle();
  expect(shown()).toEqual(['71', true]);
});

test("the level-up message counts up to a level reached meanwhile, and doesn't block taps", async () => {
  await open(ORDER, 'ActView123');
  addPoints(300);
  await play.untilOpen('ActView123UpLevelView');
  for (let i = 0; i < 3; i++) {
    addPoints(300);
    play.step(0.4);
  }
  expect(UIMgr.Ins.getView('ActView123UpLevelView')?.component('num', MathLabel).value).toBe(8);
  play.tap('btn_get');
  await play.untilOpen('CommonRewardView');
  play.step(1);
  expect(play.isOpen('ActView123UpLevelView')).toBe(false);
});

test('the pass is offered once a day, and only on the home screen', async () => {
  unmuteHomeNotifications();
  const isOffered = async () => {
    addPoints(1);
    await play.waitUntilIdle();
    addPoints(1);
    await play.waitUntilIdle();
    return play.isOpen('ActView123RewardView');
  };
  await open(STAGES, 'ActView5');
  expect(await isOffered()).toBe(false);
  UIMgr.Ins.close('ActView5');
  await play.untilOpen('ActView123RewardView');
  UIMgr.Ins.close('ActView123RewardView');
  await play.waitUntilIdle();
  expect(await isOffered()).toBe(false);
  play.clock.step(DAY * 1000);
  // The daily sign-in opens first.
  await play.untilOpen('ActView12');
  UIMgr.Ins.close('ActView12');
  addPoints(1);
  await play.untilOpen('ActView123RewardView');
});

test.each([
  ['in the panel that opened on the home screen', () => {}],
  ['and closes the panel before the payment is complete', () => UIMgr.Ins.close('ActView123RewardView')],
])('a player who buys the pass %s sees its locks burst before the next offer', async (_when, leave) => {
  let offers = 0;
  unmuteHomeNotifications();
  addPoints(1);
  await play.untilOpen('ActView123RewardView');
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.Offer, () => ++offers > 0);
  leave();
  buy(ORDER);
  await play.until('the pass is open', () => play.isOpen('ActView123'));
  // Simulates the long first frame of a slow device.
  play.clock.step(500);
  engine.step(0.5);
  expect([countBursts(3) > 4, offers, play.isOpen('ActView123RewardView')]).toEqual([true, 0, false]);
  play.tap('btn_close');
  await play.until('the offer is shown', () => offers === 1);
  expect([play.shownMessages, play.errors]).toEqual([[], []]);
});

test.each(PASSES)(
  'the page and the panel of pass %i close when the activity ends',
  async (code, view, panel, button) => {
    await open(code, view);
    await play.tapAndWait(button);
    play.clock.step((ActivityModule.Ins.getActivityEndDt(code) - play.player.now) * 1000);
    await play.until('both have closed', () => !play.isOpen(view) && !play.isOpen(panel));
    expect([new Set(play.shownMessages), play.errors]).toEqual([new Set(['活动已经结束']), []]);
  },
);

const FREE = [[1, [diamonds(1)], []]];
/**
 * Config of a pass that opens three days after the player's first day, lasts five days, and sells levels up to the
 * fourth.
 */
const SHORT = [
  [
    1,
    150,
    5 * DAY,
    3,
    FREE,
    [
      [2, [diamonds(5)]],
      [4, [diamonds(5)]],
    ],
  ],
];

test.each<[what: string, data: { triggerDt?: number; level?: number }, younger: number, expected: unknown[]]>([
  ['runs', { triggerDt: -DAY, level: 1 }, 0, [true, 4 * DAY, true]],
  ['is over', { triggerDt: -5 * DAY, level: 1 }, 0, [false, 0, false]],
  ["hasn't begun for the player", { level: 1 }, 0, [true, undefined, false]],
  ['is only for older players', { triggerDt: -DAY, level: 1 }, 6, [false, 4 * DAY, false]],
  ["isn't given to the player", {}, 0, [false, undefined, false]],
])(
  "the pass follows the player's own dates, not those of the activity: it %s",
  (_, { triggerDt, ...data }, younger, expected) => {
    const { Ins } = ActivityModule;
    const now = TimerManager.Ins.getServerTime();
    Ins.removeAllExcept([]);
    Ins.setInfos([{ code: ORDER, startDt: 0, endDt: now - DAY, config: JSON.stringify(SHORT) }] as never);
    PlayerModule.Ins.playerInfo!.createDt! += younger * DAY;
    Ins.readData(ORDER, JSON.stringify(triggerDt ? { ...data, triggerDt: now + triggerDt } : data));
    const end = Ins.getActivityEndDt(ORDER);
    const dot = NoticeMgr.Ins.isLit(NoticeType.makeActivityType(ORDER));
    expect([Ins.isOpen(ORDER), end ? end - now : undefined, dot]).toEqual(expected);
    expect(levelOffer()?.limit?.most).toBe('level' in data ? 3 : undefined);
    Ins.readData(ORDER, '{}');
    expect([Ins.isOpen(ORDER), levelOffer()], 'the player no longer has the pass').toEqual([false, undefined]);
  },
);

test('a pass can have rows for some levels only, and later levels can cost more', async () => {
  const { Ins } = ActivityModule;
  const levels = [5, 10].map((level) => [level, [diamonds(1)], []]);
  const purchases = [
    [5, [diamonds(300)]],
    [8, [diamonds(300)]],
    [10, [diamonds(600)]],
  ];
  Ins.setInfos([{ code: ORDER, config: JSON.stringify([[1, 150, 30 * DAY, 0, levels, purchases]]) }] as never);
  await open(ORDER, 'ActView123');
  const shown: unknown[] = [];
  for (const level of [6, 8, 10]) {
    Ins.readData(ORDER, JSON.stringify({ level, isPurchase: true, triggerDt: play.player.now, extra: { exp: 20 } }));
    await play.waitUntilIdle();
    const offer = levelOffer();
    shown.push([textOf('allProgressNum', 'ActView123'), offer?.limit?.most, offer && priceOf(offer, 2)[0][2]]);
  }
  expect(shown).toEqual([
    ['20/150', 4, 600],
    ['20/150', 2, 1200],
    ['已满级', undefined, undefined],
  ]);
});

const PANEL = 'ActView123BuyLevelView';

test('levels cost the price that is shown, even if a task adds a level meanwhile', async () => {
  const spent = () => 10_000 - amountOf(play.player, ...DIAMONDS);
  serve(() => grant(play.player, [diamonds(10_000 - amountOf(play.player, ...DIAMONDS))]));
  buy(ORDER);
  addPoints(27 * 150);
  await open(ORDER, 'ActView123');
  await play.tapAndWait('btn_buy');
  await play.tapAndWait('btn_a1');
  expect(textOf('lb_use', PANEL)).toBe('29级');
  addPoints(150);
  await play.waitUntilIdle();
  expect(textOf('lb_use', PANEL)).toBe('30级');
  // Only one level is left for sale, but the client doesn't know that yet.
  addPoints(150);
  levelOffer()!.buy(2, () => {});
  await play.waitUntilIdle();
  expect([spent(), textOf('lb_use', PANEL)]).toEqual([0, '30级']);
  await play.tapAndWait(UIMgr.Ins.getView(PANEL)!.getElm('btn_buy')!);
  expect([spent(), textOf('lb_level', 'ActView123'), play.isOpen(PANEL)]).toEqual([150, 'Lv.30', false]);
  await play.tapAndWait('btn_buy');
  expect(play.shownMessages).toEqual(['商品已更新，请重新选择', '已经最大级了']);
});

test('claimed honor tasks give pass points, and unclaimed ones do so at midnight', async () => {
  const VIEW = 'ActView303';
  const doTasks = () =>
    serve(() => {
      for (const { code } of ActivityModule.Ins.getData(Code.HonorOrderTask)!.tasks)
        countProgress(play.player, ActivityTaskLO.get(code)!.taskSubType, 10);
    });
  const progress = () => ['lb_level', 'lb_exp', 'lb_maxExp'].map((name) => textOf(name, VIEW)).join(' ');
  serve(() => advanceToStage(play.player, 200));
  await play.waitUntilIdle();
  await open(HONOR, VIEW);
  await play.tapAndWait('btn_exp');
  doTasks();
  await play.waitUntilIdle();
  await play.tapAndWait('btn_oneKey');
  expect([progress(), play.isOpen('CommonRewardView')]).toEqual(['Lv.2 30 /60', false]);
  play.clock.step((nextDay(play.player.now) - play.player.now) * 1000);
  await play.until("the new day's tasks are available", () =>
    ActivityModule.Ins.getData(Code.HonorOrderTask)!.tasks.every(({ key }) => !key),
  );
  doTasks();
  play.clock.step(DAY * 1000);
  await play.until('the points are added at midnight', () => progress() === 'Lv.5 0 /60');
  expect([play.shownMessages, play.errors]).toEqual([[], []]);
});
