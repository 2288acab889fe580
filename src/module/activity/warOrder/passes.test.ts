/*
 * Plays through the three passes with a real client and a sandbox server that share one harness.
 * Tests change the player on the server with `runOnServer`, let the client catch up by waiting or
 * stepping frames, and then read labels, open views and shown messages. They cover buying the paid
 * rewards and levels, offers on the home screen, red dots and the end of a pass. Several tests
 * rely on the player prepared in `beforeEach`, whose stage and age determine the expected numbers.
 */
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
import { findPaidOffer } from '#sandbox/features/payment/registerPaidOffers';
import { settleOrder } from '#sandbox/features/payment/settleOrder';
import { profileOf, raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unmuteHomeNotifications } from '#test/harness/muteHomeNotifications';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { priceOf } from '../../common/offer/Offer';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { PlayerModule } from '../../player/PlayerModule';
import { ActivityModule } from '../common/ActivityModule';
import { createLevelOffer } from './passes';

const { ExperienceWarOrder: TASK_PASS, HangUpSystemWarOrder: STAGE_PASS, HonorOrder: HONOR_PASS } = Code;

/** Each pass with its page, the panel that sells its paid rewards, and the button that opens this panel. */
const PASSES = [
  [TASK_PASS, 'ActView123', 'ActView123RewardView', 'btn_buy'],
  [STAGE_PASS, 'ActView5', 'ActView5Reward', 'btn_buy'],
  [HONOR_PASS, 'ActView303', 'ActView303Reward', 'btn_activate'],
] as const;

/**
 * Drops the count from the item, which leaves the type and code that `amountOf` takes.
 */
const DIAMOND_TYPE_AND_CODE = diamonds(1).slice(0, 2) as [number, number];

/**
 * Replaced before each test. The helpers below read it when they are called, so they work on the
 * harness of the running test.
 */
let harness: FeatureHarness;
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

beforeEach(async () => {
  harness = createFeatureHarness((player) => {
    raiseToLevel(player, 10);
    // The player is now at stage 62 and has passed 61, the number that the stage pass shows.
    advanceToStage(player, 62);
    // Makes the account eight days older, since a pass can require a minimum age; the test of the
    // player's own dates subtracts from these days.
    profileOf(player).createDt! -= 8 * DAY;
  });
  await harness.waitUntilOpen('HangUpView');
  await harness.waitUntilIdle();
});

const runOnServer = <T>(action: () => T): T => harness.player.world.transact(action);
/**
 * Grants points of the task pass, whichever pass a test is about. With 150 points per level, 300
 * points are two levels.
 */
const addPoints = (num: number) =>
  runOnServer(() => grant(harness.player, [[Entity.EEntityTypeExp, Exp.EExpTypeExperienceWarOrder, num]]));
/** Buys the paid rewards on the server, as if the player had bought them outside the open view. */
const buyPaidSide = (activityType: Code) =>
  runOnServer(() => {
    const purchase = { player: harness.player, activityType, key: `${PassOffer.PaidSide}` };
    // Settling takes the id of an order, so the order is placed first; both happen in one
    // transaction.
    settleOrder(harness.player, placeOrder(purchase, findPaidOffer(purchase)!.goods!).id);
  });

const open = async (code: Code, view: string): Promise<void> => {
  ActivityModule.Ins.openViewByCode(code);
  await harness.waitUntilOpen(view);
  await harness.waitUntilIdle();
};
/**
 * Gives undefined if the view isn't there, so that a comparison fails instead of the lookup
 * throwing.
 */
const labelText = (name: string, view: string) => UIMgr.Ins.getView(view)?.component(name, Label).string;

/** Returns how many locks burst within `seconds`. */
function countBursts(seconds: number): number {
  // A burst stays active for several frames; the set counts its node once.
  const burstNodes = new Set<Node>();
  // Twenty frames of 0.05 seconds make one second.
  for (let i = 0; i < seconds * 20; i++) {
    harness.step(0.05);
    // Searches again in each frame, because the list can add rows while time passes.
    for (const { node } of harness.find('list_rewards').getComponentsInChildren(GameSpine))
      if (node.name === 'burst' && node.activeInHierarchy) burstNodes.add(node);
  }
  return burstNodes.size;
}

test.each(PASSES)(
  'the locks of pass %i burst once when its paid rewards are bought while the page is open',
  async (code, view, panel, button) => {
    await open(code, view);
    await harness.tapAndWait(button);
    expect(harness.isOpen(panel)).toBe(true);
    // Nothing may burst before the purchase, or the count after it would prove nothing.
    expect(countBursts(1)).toBe(0);
    buyPaidSide(code);
    await harness.waitUntil('the panel has gone', () => !harness.isOpen(panel));
    expect(countBursts(3)).toBeGreaterThan(4);
    // For the task pass, 1000 points are six levels and 100 points. The update must not replay the
    // bursts.
    addPoints(1000);
    expect(countBursts(3)).toBe(0);
    UIMgr.Ins.close(view);
    await harness.waitUntilIdle();
    // The page opens with the paid rewards already bought, so the locks must be gone without
    // bursting again.
    await open(code, view);
    expect(countBursts(3)).toBe(0);
    expect([harness.shownMessages, harness.errors]).toEqual([[], []]);
  },
);

test("a stage without a boss doesn't redraw the levels", async () => {
  await open(STAGE_PASS, 'ActView5');
  const list = harness.find('list_rewards').getComponent(ScrollerListComponent)!;
  // Kept to compare by identity: the same array afterwards means that the list wasn't given new
  // data.
  const levels = list.dataProvider;
  const stage = Number(labelText('lb_layerId', 'ActView5'));
  // The label shows passed stages, one less than the current one. From 61 the player moves to
  // stage 63, so the label becomes 62.
  runOnServer(() => advanceToStage(harness.player, stage + 2));
  harness.step(0.2);
  expect([labelText('lb_layerId', 'ActView5'), list.dataProvider === levels]).toEqual([`${stage + 1}`, true]);
  // Moves on to stage 73. The stages passed on the way include one that changes the levels, so the
  // list must get a new array.
  runOnServer(() => advanceToStage(harness.player, stage + 12));
  harness.step(0.2);
  expect(list.dataProvider === levels).toBe(false);
});

test('the stage pass follows the campaign if its data contain no stage', async () => {
  const { Ins } = ActivityModule;
  // Bound before the spy is installed; taken afterwards, it would be the mock and call itself
  // without end.
  const readData = Ins.storeJsonData.bind(Ins);
  // Cuts the stage out of the JSON text. The pattern includes the comma after the number, so it
  // matches only while another key follows.
  vi.spyOn(Ins, 'storeJsonData').mockImplementation((code, text) =>
    readData(code, code === STAGE_PASS ? text?.replace(/"level":\d+,/, '') : text),
  );
  Ins.onUpdateData();
  await open(STAGE_PASS, 'ActView5');
  const shown = () => [
    labelText('lb_layerId', 'ActView5'),
    NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(STAGE_PASS)),
  ];
  expect(shown()).toEqual(['61', false]);
  // Changes only the campaign data. At stage 72 the player has passed 71, which must also switch
  // on the red dot.
  HangUpModule.Ins.updateChallengeInfo({ ...HangUpModule.Ins.challengeInfo, sectionId: 72 });
  await harness.waitUntilIdle();
  expect(shown()).toEqual(['71', true]);
});

test("the level-up message counts up to a level reached meanwhile, and doesn't block taps", async () => {
  await open(TASK_PASS, 'ActView123');
  addPoints(300);
  await harness.waitUntilOpen('ActView123UpLevelView');
  // With the first grant, four times 300 points make 1200, which is eight levels of 150. The later
  // ones arrive while the message is still open.
  for (let i = 0; i < 3; i++) {
    addPoints(300);
    harness.step(0.4);
  }
  expect(UIMgr.Ins.getView('ActView123UpLevelView')?.component('num', MathLabel).value).toBe(8);
  // This button belongs to a level row of the page, so the tap has to get through while the
  // message is showing.
  harness.tap('btn_get');
  await harness.waitUntilOpen('CommonRewardView');
  harness.step(1);
  expect(harness.isOpen('ActView123UpLevelView')).toBe(false);
});

test('the pass is offered once a day, and only on the home screen', async () => {
  unmuteHomeNotifications();
  // Adds a point twice and waits after each, which gives the offer two occasions to appear.
  const isOffered = async () => {
    addPoints(1);
    await harness.waitUntilIdle();
    addPoints(1);
    await harness.waitUntilIdle();
    return harness.isOpen('ActView123RewardView');
  };
  await open(STAGE_PASS, 'ActView5');
  expect(await isOffered()).toBe(false);
  UIMgr.Ins.close('ActView5');
  // The offer held back by the open page appears once that page closes, without further points.
  await harness.waitUntilOpen('ActView123RewardView');
  UIMgr.Ins.close('ActView123RewardView');
  await harness.waitUntilIdle();
  expect(await isOffered()).toBe(false);
  // The harness clock takes milliseconds, while `DAY` is in seconds.
  harness.clock.step(DAY * 1000);
  // The daily sign-in opens first.
  await harness.waitUntilOpen('ActView12');
  UIMgr.Ins.close('ActView12');
  addPoints(1);
  await harness.waitUntilOpen('ActView123RewardView');
});

test.each([
  ['in the panel that opened on the home screen', () => {}],
  ['and closes the panel before the payment is complete', () => UIMgr.Ins.close('ActView123RewardView')],
])('a player who buys the pass %s sees its locks burst before the next offer', async (_when, closePanel) => {
  let offers = 0;
  unmuteHomeNotifications();
  addPoints(1);
  await harness.waitUntilOpen('ActView123RewardView');
  // Queues a second notification that counts how often it is shown; the comparison is true from
  // the first call on.
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.Offer, () => ++offers > 0);
  // Runs before the payment settles, so in the second case the panel is already gone when the
  // purchase arrives.
  closePanel();
  buyPaidSide(TASK_PASS);
  await harness.waitUntil('the pass is open', () => harness.isOpen('ActView123'));
  // Simulates the long first frame of a slow device.
  harness.clock.step(500);
  // Half a second for the engine, matching the 500 milliseconds of the clock.
  engine.step(0.5);
  // The queued offer must still wait after three seconds of bursts, and the panel must not come
  // back.
  expect([countBursts(3) > 4, offers, harness.isOpen('ActView123RewardView')]).toEqual([true, 0, false]);
  harness.tap('btn_close');
  await harness.waitUntil('the offer is shown', () => offers === 1);
  expect([harness.shownMessages, harness.errors]).toEqual([[], []]);
});

test.each(PASSES)(
  'the page and the panel of pass %i close when the activity ends',
  async (code, view, panel, button) => {
    await open(code, view);
    await harness.tapAndWait(button);
    // Steps exactly to the end of the pass, converting the remaining seconds to milliseconds.
    harness.clock.step((ActivityModule.Ins.getActivityEndDt(code) - harness.player.now) * 1000);
    await harness.waitUntil('both have closed', () => !harness.isOpen(view) && !harness.isOpen(panel));
    // The set ignores repetitions, so it doesn't matter whether the message was shown once or
    // several times.
    expect([new Set(harness.shownMessages), harness.errors]).toEqual([new Set(['活动已经结束']), []]);
  },
);

/**
 * A row holds the level, its free rewards and its paid rewards; here level 1 has a free diamond
 * and nothing paid.
 */
const FREE_LEVEL_ROWS = [[1, [diamonds(1)], []]];
/**
 * Config of a pass that opens three days after the player's first day, lasts five days, and sells levels up to the
 * fourth.
 */
const SHORT_PASS_CONFIG = [
  [
    1,
    150,
    5 * DAY,
    3,
    FREE_LEVEL_ROWS,
    [
      [2, [diamonds(5)]],
      [4, [diamonds(5)]],
    ],
  ],
];

// `triggerDt` is relative to now, and `younger` is in days. The expected values are whether the
// pass is open, the seconds left and the red dot. A five-day pass begun a day ago has `4 * DAY`
// left; one begun five days ago has 0 and is closed.
test.each<[what: string, data: { triggerDt?: number; level?: number }, younger: number, expected: unknown[]]>([
  ['runs', { triggerDt: -DAY, level: 1 }, 0, [true, 4 * DAY, true]],
  ['is over', { triggerDt: -5 * DAY, level: 1 }, 0, [false, 0, false]],
  ["hasn't begun for the player", { level: 1 }, 0, [true, undefined, false]],
  ['is only for older players', { triggerDt: -DAY, level: 1 }, 6, [false, 4 * DAY, false]],
  ["isn't given to the player", {}, 0, [false, undefined, false]],
])(
  "the pass follows the player's own dates, not those of the activity: it %s",
  (_, { triggerDt, ...data }, daysYounger, expected) => {
    const { Ins } = ActivityModule;
    const now = TimerManager.Ins.getServerTime();
    Ins.removeAllExcept([]);
    // The activity itself ended a day ago, so a pass that is still open can only be following the
    // player's dates.
    Ins.setInfos([
      { code: TASK_PASS, startDt: 0, endDt: now - DAY, config: JSON.stringify(SHORT_PASS_CONFIG) },
    ] as never);
    // Six days younger leaves an account of two days, less than the three that the config demands.
    PlayerModule.Ins.playerInfo!.createDt! += daysYounger * DAY;
    // Without `triggerDt` the key is left out altogether, as for a pass that hasn't begun.
    Ins.storeJsonData(TASK_PASS, JSON.stringify(triggerDt ? { ...data, triggerDt: now + triggerDt } : data));
    const end = Ins.getActivityEndDt(TASK_PASS);
    const dot = NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(TASK_PASS));
    expect([Ins.isOpen(TASK_PASS), end ? end - now : undefined, dot]).toEqual(expected);
    // From level 1 up to the fourth, three levels are for sale. That holds even when the pass is
    // closed, since the offer depends only on the data and the config.
    expect(createLevelOffer()?.limit?.max).toBe('level' in data ? 3 : undefined);
    Ins.storeJsonData(TASK_PASS, '{}');
    expect([Ins.isOpen(TASK_PASS), createLevelOffer()], 'the player no longer has the pass').toEqual([
      false,
      undefined,
    ]);
  },
);

test('a pass can have rows for some levels only, and later levels can cost more', async () => {
  const { Ins } = ActivityModule;
  const levels = [5, 10].map((level) => [level, [diamonds(1)], []]);
  // Each row gives the last level sold at its price. From level 6, levels 7 and 8 cost 300 each,
  // so two cost 600; from level 8, levels 9 and 10 cost 600 each, so two cost 1200.
  const purchases = [
    [5, [diamonds(300)]],
    [8, [diamonds(300)]],
    [10, [diamonds(600)]],
  ];
  Ins.setInfos([{ code: TASK_PASS, config: JSON.stringify([[1, 150, 30 * DAY, 0, levels, purchases]]) }] as never);
  await open(TASK_PASS, 'ActView123');
  const shown: unknown[] = [];
  for (const level of [6, 8, 10]) {
    Ins.storeJsonData(
      TASK_PASS,
      JSON.stringify({ level, isPurchase: true, triggerDt: harness.player.now, extra: { exp: 20 } }),
    );
    await harness.waitUntilIdle();
    // Undefined at level 10, the last one, which is why the third expected row has no limit and no
    // price.
    const offer = createLevelOffer();
    shown.push([labelText('allProgressNum', 'ActView123'), offer?.limit?.max, offer && priceOf(offer, 2)[0][2]]);
  }
  expect(shown).toEqual([
    ['20/150', 4, 600],
    ['20/150', 2, 1200],
    ['已满级', undefined, undefined],
  ]);
});

const LEVELS_PANEL = 'ActView123BuyLevelView';

test('levels cost the price that is shown, even if a task adds a level meanwhile', async () => {
  const spentDiamonds = () => 10_000 - amountOf(harness.player, ...DIAMOND_TYPE_AND_CODE);
  // Grants the difference to 10,000, so that the amount spent can be read off the balance.
  runOnServer(() => grant(harness.player, [diamonds(10_000 - amountOf(harness.player, ...DIAMOND_TYPE_AND_CODE))]));
  // The page's purchase button leads to the panel for levels only once the paid rewards are
  // bought.
  buyPaidSide(TASK_PASS);
  addPoints(27 * 150);
  await open(TASK_PASS, 'ActView123');
  await harness.tapAndWait('btn_buy');
  // Raises the selection from one level to two: 27 + 2 = 29.
  await harness.tapAndWait('btn_a1');
  expect(labelText('lb_use', LEVELS_PANEL)).toBe('29级');
  // The player reaches level 28 and the selection stays at two, so the target moves to 30.
  addPoints(150);
  await harness.waitUntilIdle();
  expect(labelText('lb_use', LEVELS_PANEL)).toBe('30级');
  // Adds points on the server, so that only one level is left for sale. The client doesn't know that yet and tries to
  // buy two.
  addPoints(150);
  createLevelOffer()!.buy(2, () => {});
  await harness.waitUntilIdle();
  // The purchase of two is refused without cost, and the selection shrinks to the one level left:
  // 29 + 1 = 30.
  expect([spentDiamonds(), labelText('lb_use', LEVELS_PANEL)]).toEqual([0, '30级']);
  // Looks up the button inside the panel, because the page below has one of the same name.
  await harness.tapAndWait(UIMgr.Ins.getView(LEVELS_PANEL)!.node('btn_buy'));
  expect([spentDiamonds(), labelText('lb_level', 'ActView123'), harness.isOpen(LEVELS_PANEL)]).toEqual([
    150,
    'Lv.30',
    false,
  ]);
  // At the last level the button only shows a message, the second one expected below.
  await harness.tapAndWait('btn_buy');
  expect(harness.shownMessages).toEqual(['商品已更新，请重新选择', '已经最大级了']);
});

test('claimed honor tasks give pass points, and unclaimed ones do so at midnight', async () => {
  const VIEW = 'ActView303';
  const doTasks = () =>
    runOnServer(() => {
      // Adds ten to the counter of each task's type, enough to complete the tasks.
      for (const { code } of ActivityModule.Ins.getData(Code.HonorOrderTask)!.tasks)
        countProgress(harness.player, ActivityTaskLO.get(code)!.taskSubType, 10);
    });
  const progress = () => ['lb_level', 'lb_exp', 'lb_maxExp'].map((name) => labelText(name, VIEW)).join(' ');
  runOnServer(() => advanceToStage(harness.player, 200));
  await harness.waitUntilIdle();
  await open(HONOR_PASS, VIEW);
  await harness.tapAndWait('btn_exp');
  doTasks();
  await harness.waitUntilIdle();
  await harness.tapAndWait('btn_oneKey');
  // At 60 points per level, two levels and 30 points are 150. A second day of tasks makes 300,
  // hence level 5 with 0 points at the end.
  expect([progress(), harness.isOpen('CommonRewardView')]).toEqual(['Lv.2 30 /60', false]);
  harness.clock.step((nextDay(harness.player.now) - harness.player.now) * 1000);
  // `doTasks` takes its codes from the client's data, so these must be those of the new day first.
  await harness.waitUntil("the new day's tasks are available", () =>
    ActivityModule.Ins.getData(Code.HonorOrderTask)!.tasks.every(({ key }) => !key),
  );
  doTasks();
  // Passes the next midnight without claiming, so only the change of day can add the points.
  harness.clock.step(DAY * 1000);
  await harness.waitUntil('the points are added at midnight', () => progress() === 'Lv.5 0 /60');
  expect([harness.shownMessages, harness.errors]).toEqual([[], []]);
});
